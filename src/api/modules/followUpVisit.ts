import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { CustomerFollowup, VisitType } from '@/records/followUp/customerFollowup'

const address = (visitType: VisitType, operation: string) =>
  `/${part(visitType)}/customerFollowup/${operation}`

/** Return visits to customers. The first argument names the business line that the customer belongs to. */
export const followUpVisit = {
  addOrUpdateFollowup: post.path<Pick<CustomerFollowup, 'followupId'>, [VisitType, FormData]>(
    (visitType) => address(visitType, 'addOrUpdateFollowup'),
    { body: (_visitType, form) => form, timeout: 60_000 },
  ),
  getFollowupDetails: get.path<CustomerFollowup, [VisitType, { followupId: Id }]>(
    (visitType, { followupId }) => address(visitType, `getAppFollowupDetails?followupId=${part(followupId)}`),
  ),
  getFollowupRecordList: get.path<
    { list?: CustomerFollowup[]; total?: number },
    [VisitType, { pageNum: number; pageSize: number; customerId: Id }]
  >((visitType, { pageNum, pageSize, customerId }) =>
    address(
      visitType,
      `getAppFollowupRecordList?pageNum=${part(pageNum)}&pageSize=${part(pageSize)}&customerId=${part(customerId)}`,
    ),
  ),
  /** `followupType` is "0" by phone, "1" at home. */
  getFollowupSignInDetails: get.path<
    Pick<CustomerFollowup, 'followupId'>,
    [VisitType, { customerId: Id; followupType: Code }]
  >((visitType, { customerId, followupType }) =>
    address(
      visitType,
      `getAppFollowupSignInDetails?customerId=${part(customerId)}&followupType=${part(followupType)}`,
    ),
  ),
}
