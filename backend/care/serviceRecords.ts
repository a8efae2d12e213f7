import type { CustServiceDetail } from '../../src/records/care/careService.ts'
import { paged } from '../core.ts'
import type { Line, Person } from './person.ts'
import { isWithin, type Period } from './period.ts'

export interface RecordsAsk extends Period {
  /** "1" nursing, "2" training, "3" the special reports. */
  orderTypeList?: string[]
  pageNum?: number
  pageSize?: number
}

const REPORTS: Record<string, string> = {
  1: '出院上报',
  2: '回家上报',
  3: '住院上报',
  4: '外出上报',
  5: '逝世上报',
  6: '放弃上报',
  7: '变更机构上报',
  8: '入住非协议机构',
  9: '取消特殊上报',
  10: '暂停服务',
  11: '复评取消长护险',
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
    serviceTypeName: REPORTS[reportType]!,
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
