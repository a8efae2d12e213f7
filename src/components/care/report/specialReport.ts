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

const BOOKED = '该客户有已预约未执行的工单，若特殊上报，将删除已创建的已预约未执行的工单。'
const PERHAPS_BOOKED = '没有查到该客户是否有已预约未执行的工单。若有，特殊上报后将被删除。'

/**
 * Files a report; one that deletes booked visits, or may do so, only when the user agrees to the question. True once it
 * is filed.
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
  agree: (question: string) => Promise<boolean>,
): Promise<boolean> {
  const answer = await masked('加载中', () => check(report)).catch(tellFault)
  if (!answer || isEnded(answer)) return false
  const question = answer.code === 200 ? answer.data && BOOKED : `${answer.msg}\n${PERHAPS_BOOKED}`
  if (question && !(await agree(question))) return false
  return send(report)
}
