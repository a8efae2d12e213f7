import { carryOut } from '@/flows/carryOut'
import { listTells } from '@/flows/listTells'
import { CHANGED_SINCE } from '@/flows/sentForm'
import { masked, notice } from '@/platform/feedback'
import type { CareCustomer, SpecialReport } from '@/records/care/careCustomer'
import type { CustServiceDetail } from '@/records/care/careService'
import { firstPeriod, recordsQuery, type RecordsQuery } from '@/records/care/serviceRecords'
import { REPORT_TYPES } from '@/records/reportTypes'
import { labelOf, sameCode, type Code, type Id } from '@/records/codes'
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
  /** Whether the report would delete booked visits. */
  check: (report: SpecialReport) => Promise<ApiResult<boolean>>
  file: (report: SpecialReport) => Promise<ApiResult>
  /** The customer's visits and reports. */
  records: (query: RecordsQuery) => Promise<ApiResult<CustServiceDetail[]>>
}

/** Which report it is: the one to be filed, or the one in force that is to be cancelled. */
export function reportName(
  { reportType, btnStatus }: ReportItem,
  customer?: Pick<CareCustomer, 'reportType'>,
) {
  return labelOf(REPORT_TYPES, sameCode(btnStatus, 0) ? customer?.reportType : reportType)
}

/**
 * Sends a report on a customer. `tried` are the moments that the page has sent: after a lost answer one of them may
 * have been filed, also when the user has mended the time since.
 */
export async function sendReport<Report extends Pick<SpecialReport, 'careCustId' | 'reportTime'>>(
  report: Report,
  { file, records }: Pick<ReportRequests, 'records'> & { file: (report: Report) => Promise<ApiResult> },
  tried: string[],
) {
  const lately = recordsQuery(report.careCustId, '', { ...firstPeriod(), name: '本周' })
  const outcome = await carryOut({
    send() {
      tried.push(report.reportTime)
      return file(report)
    },
    holds: () =>
      listTells(records(lately), (rows) => rows.some(({ secondTime }) => tried.includes(secondTime))),
    byAnyone: true, // another report can name the same moment
  })
  if (outcome === 'done' && tried.at(-1) !== report.reportTime) await notice(CHANGED_SINCE, { ms: 4000 })
  return outcome
}

/**
 * Files a report; one that would delete booked visits only when the user agrees. When the back end does not tell
 * whether it would, the user decides as if it did. True once it is filed.
 */
export async function fileReport(
  report: SpecialReport,
  requests: ReportRequests,
  agree: () => Promise<boolean>,
  tried: string[] = [],
): Promise<boolean> {
  const answer = await masked('加载中', () => requests.check(report)).catch(tellFault)
  if (!answer || isEnded(answer)) return false
  if ((answer.code !== 200 || answer.data) && !(await agree())) return false
  return (await sendReport(report, requests, tried)) === 'done'
}
