import { sameCode, type Code, type Id, type Labels } from '@/records/codes'

/** An event that interrupts a leasing customer's service, or its cancellation. */
export interface SpecialReport {
  custId: Id
  /** 0 when the page was opened without one. */
  reportType: Code
  /** When it happened. */
  reportTime: string
  remark: string
  /** The stored photos' addresses. */
  urls: string[]
}

const REPORTS: Labels = {
  1: '出院上报',
  2: '回家上报',
  3: '住院上报',
  4: '外出上报',
  5: '逝世上报',
  6: '放弃上报',
  7: '变更机构上报',
  8: '入住非协议机构',
  10: '暂停服务',
  11: '复评取消长护险',
}

/** Ends the report in force. */
export const CANCEL_REPORT = '9'

const choices = (types: number[]) => types.map((code) => ({ code, label: REPORTS[code]! }))

/** The reports that the customer cards offer. */
export const CARD_REPORTS = choices([3, 4, 5, 6, 7, 8, 10, 11])

/** The reports of the event page: who is away or in hospital can only come back from there. */
export function eventReports(current?: Code | null) {
  const [stay, away] = [sameCode(current, 3), sameCode(current, 4)]
  return choices([...(stay ? [1] : away ? [2] : [3, 4]), 5, 6, 7, 8, 10, 11])
}

/** Answers of the check before a report: refused, or open orders would be deleted. */
export const REPORT_REFUSED = 500001001
export const REPORT_DELETES_ORDERS = 500001002
