import { dayText, pad } from '../core.ts'
import { hours } from '../care/services.ts'
import type { Served, Stay, Visit } from './register.ts'

/** Days from the first to the last, as texts that sort. */
export type Days = [first: string, last: string]

export interface BoardPeriod {
  /** 0 this week, 1 this month, 2 this year, 3 the month or year in `time` */
  timeType?: string | number
  time?: string
}

const monthDays = (month: string): Days => [`${month}-01`, `${month}-31`]

export function daysOf({ timeType = 1, time = '' }: BoardPeriod = {}): Days {
  const now = new Date()
  if (Number(timeType) === 3) return time.length > 4 ? monthDays(time) : [`${time}-01-01`, `${time}-12-31`]
  if (Number(timeType) === 2) return [`${now.getFullYear()}-01-01`, `${now.getFullYear()}-12-31`]
  if (Number(timeType) === 1) return monthDays(dayText(now).slice(0, 7))
  const monday = now.getDate() - ((now.getDay() + 6) % 7)
  const day = (date: number) => dayText(new Date(now.getFullYear(), now.getMonth(), date))
  return [day(monday), day(monday + 6)]
}

/** The running month and those before it, the oldest first. */
export function lastMonths(count: number): string[] {
  const now = new Date()
  return Array.from({ length: count }, (_, index) =>
    dayText(new Date(now.getFullYear(), now.getMonth() - count + 1 + index, 1)).slice(0, 7),
  )
}

export const isIn = (time: string, [first, last]: Days) =>
  time.slice(0, 10) >= first && time.slice(0, 10) <= last

export const isThere = ({ since, stopped }: Stay, day: string) =>
  since <= day && !(stopped && stopped.time.slice(0, 10) <= day)

/** Being served at the end of these days, or today when they reach further. Of days to come nothing is known. */
export function isServed(customer: Served, [first, last]: Days = ['', dayText()]): boolean {
  const today = dayText()
  return first <= today && isThere(customer, last < today ? last : today)
}
export const hasJoined = ({ since }: Served, days: Days) => isIn(since, days)
export const hasStopped = ({ stopped }: Served, days: Days) => !!stopped && isIn(stopped.time, days)

/** The months that these days touch. */
export function monthsIn([first, last]: Days): string[] {
  const months: string[] = []
  for (let year = Number(first.slice(0, 4)); year <= Number(last.slice(0, 4)); year++) {
    for (let month = 1; month <= 12; month++) months.push(`${year}-${pad(month)}`)
  }
  return months.filter((month) => month >= first.slice(0, 7) && month <= last.slice(0, 7))
}

const sum = <T>(rows: T[], value: (row: T) => number) => rows.reduce((all, row) => all + value(row), 0)

export const percent = (part: number, whole: number) =>
  `${whole ? Math.round((1000 * part) / whole) / 10 : 0}%`

/** What was planned for these customers, what was done, and what it earned: a point for each half hour. */
export function workOf(customers: Served[], days: Days) {
  const all = customers.map((customer) => {
    const planned = customer.visits(days)
    const count = (state: Visit) => planned.filter((visit) => visit === state).length
    return { customer, planned: planned.length, done: count('done'), open: count('open') }
  })
  const planned = sum(all, (one) => one.planned)
  const done = sum(all, (one) => one.done)
  const unfinished = all.filter((one) => one.open)
  return {
    planned,
    done,
    rate: percent(done, planned),
    hours: hours(sum(all, (one) => one.done * one.customer.minutes)),
    points: sum(all, (one) => one.done * Math.round(one.customer.minutes / 30)),
    notStarted: all.filter((one) => one.planned && !one.done).length,
    unfinished,
    openVisits: sum(unfinished, (one) => one.open),
    openHours: hours(sum(unfinished, (one) => one.open * one.customer.minutes)),
  }
}
