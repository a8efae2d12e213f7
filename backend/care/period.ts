/*
 * Turns a preset into the first day of the current week, month or year and compares times with it
 * as text, so both sides need a format that sorts by date.
 */
import { dayText } from '../core.ts'

export interface Period {
  /** 1 this week, 2 this month, 3 this year; otherwise the range */
  dateType?: string | number
  startTime?: string
  endTime?: string
}

export function startOfPeriod(dateType: unknown): string | undefined {
  const now = new Date()
  const [year, month, day] = [now.getFullYear(), now.getMonth(), now.getDate()]
  // Weeks start on Monday: on a Sunday getDay() is 0, and (0 + 6) % 7 goes back 6 days.
  const starts: Record<string, Date> = {
    1: new Date(year, month, day - ((now.getDay() + 6) % 7)),
    2: new Date(year, month, 1),
    3: new Date(year, 0, 1),
  }
  const start = starts[String(dateType)]
  return start && dayText(start)
}

export function isWithin(time: string, { dateType, startTime, endTime }: Period): boolean {
  const start = startOfPeriod(dateType)
  // A preset overrides the range and sets no end.
  return start ? time >= start : time >= (startTime || '') && (!endTime || time <= endTime)
}
