import { carryOut } from '@/flows/carryOut'
import { masked } from '@/platform/feedback'
import type { CareCustomer, SpecialReport } from '@/records/care/careCustomer'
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
}

/** Which report it is: the one to be filed, or the one in force that is to be cancelled. */
export function reportName(
  { reportType, btnStatus }: ReportItem,
  customer?: Pick<CareCustomer, 'reportType'>,
) {
  return labelOf(REPORT_TYPES, sameCode(btnStatus, 0) ? customer?.reportType : reportType)
}

/**
 * Files a report; one that would delete booked visits only when the user agrees. When the back end does not tell
 * whether it would, the user decides as if it did. True once it is filed.
 */
export async function fileReport(
  report: SpecialReport,
  { check, file }: ReportRequests,
  agree: () => Promise<boolean>,
): Promise<boolean> {
  const answer = await masked('加载中', () => check(report)).catch(tellFault)
  if (!answer || isEnded(answer)) return false
  if ((answer.code !== 200 || answer.data) && !(await agree())) return false
  return (await carryOut({ send: () => file(report) })) === 'done'
}
