import { listTells } from '@/flows/listTells'
import { DAYS_IN_MIND } from '@/flows/steps/doubts'
import type { Subject } from '@/flows/steps/subject'
import { masked } from '@/platform/feedback'
import type { SpecialReport } from '@/records/care/careCustomer'
import type { CustServiceDetail } from '@/records/care/careService'
import { recordsQuery, type RecordsQuery } from '@/records/care/serviceRecords'
import type { VisitType } from '@/records/followUp/customerFollowup'
import type { Code, Id } from '@/records/codes'
import { addDays, dayText } from '@/utils/date'
import { isEnded, tellFault, type ApiResult } from '@/utils/request'

/** What the lists hand over: whom the report is about, and which one it is. */
export interface ReportItem {
  careCustId: Id
  reportType?: Code
  /** 1 files a report, 0 cancels the one in force. */
  btnStatus?: Code
  projectId?: Id
}

/** The report as the back end takes it. */
export const reportOf = (
  { careCustId, reportType, projectId }: ReportItem,
  { reportTime, remark }: { reportTime: string; remark: string },
  urls: string[],
): SpecialReport => ({
  careCustId,
  reportType: reportType || 0,
  reportTime,
  remark,
  urls,
  projectId,
})

export interface ReportRequests {
  file: (report: SpecialReport) => Promise<ApiResult>
  /** The customer's visits and reports. */
  records: (query: RecordsQuery) => Promise<ApiResult<CustServiceDetail[]>>
}

const NEWEST = { pageNum: 1, pageSize: 50 }
const dayAgo = (days: number) => dayText(addDays(new Date(), -days))

/**
 * A report on a customer of a care line, or the cancellation of one. Their records of the days for which a doubt is kept
 * tell whether it has been filed.
 */
export const careReport = (
  line: VisitType,
  careCustId: Id,
  records: ReportRequests['records'],
  cancels = false,
): Subject & { about: string } => ({
  about: `${line}/report/${careCustId}${cancels ? '/cancellation' : ''}`,
  holds: (isSent) =>
    listTells(
      records({ ...recordsQuery(careCustId, '', { days: [dayAgo(DAYS_IN_MIND), dayAgo(0)] }), ...NEWEST }),
      (rows) => rows.some(({ firstTime, secondTime }) => isSent({ reportTime: secondTime }, firstTime)),
    ),
})

/**
 * Files a report; one that would delete booked visits only when the user agrees. When the back end does not tell
 * whether it would, the user decides as if it did. True once it is filed.
 */
export async function fileReport(
  report: SpecialReport,
  {
    check,
    send,
  }: {
    /** Whether the report would delete booked visits. */
    check: (report: SpecialReport) => Promise<ApiResult<boolean>>
    send: (report: SpecialReport) => Promise<boolean>
  },
  agree: () => Promise<boolean>,
): Promise<boolean> {
  const answer = await masked('加载中', () => check(report)).catch(tellFault)
  if (!answer || isEnded(answer)) return false
  if ((answer.code !== 200 || answer.data) && !(await agree())) return false
  return send(report)
}
