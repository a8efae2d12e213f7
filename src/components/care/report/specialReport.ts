import { accepted } from '@/flows/accepted'
import type { SpecialReport } from '@/records/care/careCustomer'
import type { Code, Id } from '@/records/codes'
import type { ApiResult } from '@/utils/request'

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

/** Files a report; one that would delete booked visits only when the user agrees. True once it is filed. */
export async function fileReport(
  report: SpecialReport,
  { check, file }: ReportRequests,
  agree: () => Promise<boolean>,
): Promise<boolean> {
  const answer = await accepted(() => check(report))
  if (!answer || (answer.data && !(await agree()))) return false
  return Boolean(await accepted(() => file(report)))
}
