import { carryOut, type Outcome } from '@/flows/carryOut'
import { useNewRows } from '@/flows/useNewRows'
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

export interface ReportRequests<Report = SpecialReport> {
  file: (report: Report) => Promise<ApiResult>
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
 * Sends a report on a customer. After a lost answer the customer's new records alone tell whether it has been filed: an
 * earlier report can name the same moment, above all the one that is being cancelled.
 */
export function useReportStep<Report extends Omit<SpecialReport, 'remark'>>({
  file,
  records,
}: ReportRequests<Report>) {
  const history = useNewRows<CustServiceDetail>(
    (careCustId, page) =>
      records({ ...recordsQuery(careCustId, '', { ...firstPeriod(), name: '本周' }), ...page }),
    ({ serviceTypeName, firstTime, secondTime }) => [serviceTypeName, firstTime, secondTime].join(),
  )
  /** The moments sent of each type: one of them may have been filed, also when the user has mended the time since. */
  const tried: Record<Code, string[]> = {}

  return async (report: Report): Promise<Outcome> => {
    const { careCustId, reportType, reportTime } = report
    const moments = (tried[reportType] ??= [])
    if (!(await masked('加载中', () => history.begin(careCustId)))) return 'refused'
    const outcome = await carryOut({
      send() {
        moments.push(reportTime)
        return file(report)
      },
      holds: () =>
        history.holds(careCustId, (added) => added.some(({ secondTime }) => moments.includes(secondTime))),
      byAnyone: true, // a colleague's report can name the same moment
    })
    if (outcome === 'done' && moments.at(-1) !== reportTime) await notice(CHANGED_SINCE, { ms: 4000 })
    return outcome
  }
}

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
    send: (report: SpecialReport) => Promise<Outcome>
  },
  agree: () => Promise<boolean>,
): Promise<boolean> {
  const answer = await masked('加载中', () => check(report)).catch(tellFault)
  if (!answer || isEnded(answer)) return false
  if ((answer.code !== 200 || answer.data) && !(await agree())) return false
  return (await send(report)) === 'done'
}
