import type { Code, Id } from '@/records/codes'
import { daysQuery, PERIODS, type PeriodName } from '@/records/periodQuery'
import { addDays, dayText } from '@/utils/date'

/** The period of a customer's service records: a named one, or the days from first to last. */
export interface RecordPeriod {
  name?: PeriodName
  /** "yyyy-MM-dd"; what was chosen last stays also with a named period. */
  days: [first: string, last: string]
}

export const firstPeriod = (now = new Date()): RecordPeriod => ({
  name: '本月',
  days: [dayText(addDays(now, -1)), dayText(now)],
})

export const periodLabel = ({ name, days }: RecordPeriod) => name ?? days.join('至')

/** Asks for the visits of the user's own line and for the special reports, all at once. */
export const recordsQuery = (careCustId: Id, careOrderType: Code, { name, days }: RecordPeriod) => ({
  careCustId,
  orderTypeList: [String(careOrderType || 3), '3'],
  dateType: name ? PERIODS[name] : '',
  ...daysQuery(...days),
  pageSize: 10_000,
  pageNum: 1,
})
export type RecordsQuery = ReturnType<typeof recordsQuery>
