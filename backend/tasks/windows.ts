import type { ExecutionRule } from '../../src/records/tasks/workbenchTaskTemplate.ts'
import { dateOf, dayText } from '../core.ts'

export interface Window {
  startTime: string
  endTime: string
}

const plus = (date: Date, days: number) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days)
const lengthOfMonth = (date: Date) => new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate()

/** The last day of the window that begins on a day, for each frequency; undefined when none begins then. */
const LAST_DAY: Record<string, (day: Date, rule: ExecutionRule) => Date | undefined> = {
  20: (day) => day,
  30: (day) => (day.getDay() % 6 ? day : undefined),
  40: (day, { weekStartDay, weekEndDay }) =>
    (day.getDay() || 7) === Number(weekStartDay)
      ? plus(day, Number(weekEndDay) - Number(weekStartDay))
      : undefined,
  50(day, { monthStartDay, monthEndDay }) {
    const inMonth = (number?: string) => Math.min(Number(number), lengthOfMonth(day)) // a 31st that it lacks
    return day.getDate() === inMonth(monthStartDay)
      ? plus(day, inMonth(monthEndDay) - inMonth(monthStartDay))
      : undefined
  },
}

/** The windows of a rule that begin from one day to another; a task's only one can be longer, and have begun before. */
export function windowsOf(frequency: string, rule: ExecutionRule, first: Date, last: Date): Window[] {
  const { startTime = '', endTime = '', dayStartTime, dayEndTime } = rule
  if (frequency === '10') {
    return startTime.slice(0, 10) <= dayText(last) ? [{ startTime, endTime }] : []
  }
  const windows: Window[] = []
  for (let day = plus(first, 0); day <= last; day = plus(day, 1)) {
    const end = LAST_DAY[frequency]?.(day, rule)
    if (end)
      windows.push({
        startTime: `${dayText(day)} ${dayStartTime}`,
        endTime: `${dayText(end)} ${dayEndTime}`,
      })
  }
  return windows
}

const UNITS: Record<string, (date: Date, count: number) => void> = {
  10: (date, count) => date.setHours(date.getHours() + count),
  20: (date, count) => date.setDate(date.getDate() + count),
  30: (date, count) => date.setMonth(date.getMonth() + count),
}

/** A moment later by so many hours, days or months. */
export function later(time: string, count: unknown, unit: unknown): Date {
  const date = dateOf(time)
  UNITS[String(unit)]?.(date, Number(count) || 0)
  return date
}
