import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

export type VisitType = 'careorder' | 'projectcareorder' | 'assistive'

/** Return visits to customers. The first argument names the business line that the customer belongs to. */
export const followUpVisit = {
  addOrUpdateFollowup: post.path(
    (visitType: VisitType, _followup: object) => `/${part(visitType)}/customerFollowup/addOrUpdateFollowup`,
    { body: (_visitType, followup) => followup },
  ),
  getFollowupDetails: get.path(
    (visitType: VisitType, { followupId }: { followupId: Id }) =>
      `/${part(visitType)}/customerFollowup/getAppFollowupDetails?followupId=${part(followupId)}`,
  ),
  getFollowupRecordList: get.path(
    (
      visitType: VisitType,
      { pageNum, pageSize, customerId }: { pageNum: number; pageSize: number; customerId: Id },
    ) =>
      `/${part(visitType)}/customerFollowup/getAppFollowupRecordList?pageNum=${part(pageNum)}&pageSize=${part(pageSize)}&customerId=${part(customerId)}`,
  ),
  /** `followupType` is "0" by phone, "1" at home. */
  getFollowupSignInDetails: get.path(
    (visitType: VisitType, { customerId, followupType }: { customerId: Id; followupType: Code }) =>
      `/${part(visitType)}/customerFollowup/getAppFollowupSignInDetails?customerId=${part(customerId)}&followupType=${part(followupType)}`,
  ),
}
