import { api } from '@/api'
import type { IsSent } from '@/flows/steps/subject'
import { sameCode, type Id } from '@/records/codes'
import { AT_HOME, type VisitType } from '@/records/followUp/customerFollowup'

/** Somebody else can have called the customer in between. */
const LOOKED_AT = 3

/** Whether one of the newest calls is as it was sent. */
export async function isCallStored(
  visitType: VisitType,
  customerId: Id,
  isSent: IsSent,
): Promise<boolean | undefined> {
  const page = { pageNum: 1, pageSize: 20, customerId }
  const { code, data } = await api.followUpVisit.getFollowupRecordList(visitType, page)
  if (code !== 200) return undefined
  const calls = (data?.list ?? [])
    .filter(({ followupType }) => !sameCode(followupType, AT_HOME))
    .sort((one, other) => String(other.createTime).localeCompare(String(one.createTime)))
  for (const { followupId, createTime } of calls.slice(0, LOOKED_AT)) {
    const detail = await api.followUpVisit.getFollowupDetails(visitType, { followupId })
    if (detail.code !== 200) return undefined
    const { remark, voiceTime } = detail.data ?? {}
    if (isSent({ remark, voiceTime }, createTime)) return true
  }
  return false
}
