import { addDays, dayText, monthEnd, parseDate } from '@/utils/date'
import type { Code } from './codes'

/** The period of a statistics request. */
export interface PeriodQuery {
  /** 1 this week, 2 this month, 3 this year; empty for the range given. */
  dateType: Code
  startTime: string
  endTime: string
}

/** The named periods as the selectors tell them. */
export const PERIODS = { 本周: 1, 本月: 2, 本年: 3 } as const
export type PeriodName = keyof typeof PERIODS

export const isPeriodName = (text: string): text is PeriodName => Object.hasOwn(PERIODS, text)

const days = (first: Date, last: Date) => [first, last].map((day) => dayText(day))

/** The first and the last day of the periods that lists of single days are asked for, as of a day. */
export const DAY_PERIODS: Record<string, (today: Date) => string[]> = {
  今日: (today) => days(today, today),
  本周(today) {
    const monday = addDays(today, -((today.getDay() + 6) % 7))
    return days(monday, addDays(monday, 6))
  },
  本月: (today) => days(new Date(today.getFullYear(), today.getMonth(), 1), monthEnd(today)),
}

/** Whole days as the back end takes them. */
export const daysQuery = (first: string, last: string) => ({
  startTime: `${first} 00:00:00`,
  endTime: `${last} 23:59:59`,
})

/**
 * The period that a period field tells, anew for each request. A month or year of the user's own ends as its last day
 * begins, or with `wholeLastDay` as it ends.
 */
export function periodQuery(told: string, wholeLastDay = false): PeriodQuery {
  const period = periodOf(told, { dateType: '', startTime: '', endTime: '' })
  return wholeLastDay ? period : { ...period, endTime: period.endTime.replace('23:59:59', '00:00:00') }
}

/** The period that `TimeWrap` tells: a name, a month "yyyy-MM" or a year "yyyy". A name leaves the range as it was. */
export function periodOf(told: string, last: PeriodQuery): PeriodQuery {
  if (!told) return last
  if (isPeriodName(told)) return { ...last, dateType: String(PERIODS[told]) }
  const month = parseDate(told)
  const days = month
    ? daysQuery(`${told}-01`, dayText(monthEnd(month)))
    : daysQuery(`${told}-01-01`, `${told}-12-31`)
  return { dateType: '', ...days }
}
