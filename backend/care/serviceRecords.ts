import type { CustServiceDetail } from '../../src/records/care/careService.ts'
import { REPORT_TYPES } from '../../src/records/reportTypes.ts'
import { paged } from '../core.ts'
import type { Line, Person } from './person.ts'
import { isWithin, type Period } from './period.ts'

export interface RecordsAsk extends Period {
  /** "1" nursing, "2" training, "3" the special reports. */
  orderTypeList?: string[]
  pageNum?: number
  pageSize?: number
}

interface ExecutedVisit {
  careOrderType: Line
  auditStatus?: string
  signInTime?: string
  signOutTime?: string
}

/** The record of an executed visit; the lines name its items in fields of their own. */
export const visitRecord = (visit: ExecutedVisit, serviceUserName: string): CustServiceDetail => ({
  orderType: visit.careOrderType,
  serviceTypeName: visit.careOrderType === '1' ? '护理上门' : '培训上门',
  auditStatus: Number(visit.auditStatus),
  serviceUserName,
  firstTime: visit.signInTime!,
  secondTime: visit.signOutTime!,
})

/** What happened with a customer in a period, newest first: their visits and the reports on them. */
export function serviceRecords(
  visits: CustServiceDetail[],
  { reports }: Person,
  serviceUserName: string,
  ask: RecordsAsk,
) {
  const lines = (ask.orderTypeList ?? []).map(String)
  const filed = reports.map(({ reportType, filedAt, happenedAt }) => ({
    orderType: '3',
    serviceTypeName: REPORT_TYPES[reportType]!,
    serviceUserName,
    firstTime: filedAt,
    secondTime: happenedAt,
  }))
  return paged(
    [...visits, ...filed]
      .filter(({ orderType, firstTime }) => lines.includes(String(orderType)) && isWithin(firstTime, ask))
      .sort((a, b) => b.firstTime.localeCompare(a.firstTime)),
    ask,
  )
}
