import type { SpecialReport } from '@/records/careCustomer'
import type { Code, Id } from '@/records/codes'

/** What the lists hand over: whom the report is about, and which one it is. */
export interface ReportOrder {
  careCustId: Id
  reportType?: Code
  /** 1 files a report, 0 cancels the one in force. */
  btnStatus?: Code
  projectId?: Id
}

/** The report as the back end takes it. */
export const reportOf = (
  { careCustId, reportType, projectId }: ReportOrder,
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
