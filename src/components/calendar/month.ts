import type { DayMark } from '@/records/dayMark'
import { addDays, dayText, formatDate } from '@/utils/date'

/** The first mark of each day. */
export const notesOf = (marks: readonly DayMark[]) =>
  new Map([...marks].reverse().map(({ date, info }) => [date, info]))

/** A month of the calendar; `month` counts from 1. */
export interface Month {
  year: number
  month: number
}

export const monthOf = (day: string): Month => ({
  year: Number(day.slice(0, 4)),
  month: Number(day.slice(5, 7)),
})

export function monthAfter({ year, month }: Month, steps: number): Month {
  const date = new Date(year, month - 1 + steps, 1)
  return { year: date.getFullYear(), month: date.getMonth() + 1 }
}

/** The days of a month, "yyyy-MM-dd", after the empty places that the weeks' first day (Sunday) leaves. */
export function daysOf({ year, month }: Month): string[] {
  const before = new Date(year, month - 1, 1).getDay()
  const count = new Date(year, month, 0).getDate()
  return Array.from({ length: before + count }, (_, index) =>
    index < before ? '' : dayText(new Date(year, month - 1, index - before + 1)),
  )
}

export interface StripDay {
  /** "今天", else month and day: "3.8". */
  label: string
  date: string
}

/** Today and the six days after it. */
export function nearDays(today: Date): StripDay[] {
  return Array.from({ length: 7 }, (_, index) => {
    const date = addDays(today, index)
    return { label: index ? formatDate(date, 'M.d') : '今天', date: dayText(date) }
  })
}
