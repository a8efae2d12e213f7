import type { Code, Labels } from './codes'

/** What special reports tell of a customer. */
export const REPORT_TYPES: Labels = {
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

/** Ends a special report; no picker offers it. */
export const CANCEL_REPORT = '9'

/** The reports that the customer cards and the day's orders offer, in their orders. */
export const CARD_REPORTS = [3, 4, 5, 6, 7, 8, 10, 11]
export const DAY_REPORTS = [3, 4, 8, 5, 6, 7, 10, 11]

/** The report that ends a stay: a discharge, or a return home. */
const RETURNS: Record<string, number> = { 3: 1, 4: 2 }

const reportChoice = (code: number) => ({ code, label: REPORT_TYPES[code]! })

/** What may be reported of a customer: the list's types and, where one is due, the return. */
export function reportChoices(types: number[], current?: Code | null) {
  const back = RETURNS[String(current)]
  return (back ? [...types, back] : types).map(reportChoice)
}

/** Some pages offer the return in place of a new stay, and other reports after it. */
export function returnChoices(others: number[], current?: Code | null) {
  const back = RETURNS[String(current)]
  return [...(back ? [back] : [3, 4]), ...others].map(reportChoice)
}
