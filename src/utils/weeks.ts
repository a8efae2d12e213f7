import { formatDate } from './date'

export interface YearDay {
  year: number
  /** Two digits. */
  month: string
  date: string
}

/** A week by its first day. */
export type Week = YearDay & { last: YearDay }

const read = (day: Date): YearDay => ({
  year: day.getFullYear(),
  month: formatDate(day, 'MM'),
  date: formatDate(day, 'dd'),
})

/** The day of a moment given in whole seconds since 1970. */
export const yearDay = (seconds: number) => read(new Date(seconds * 1000))

/** The weeks of a year, Monday to Sunday; the first and the last one are cut at the year's ends. */
export function whichWeek(year: number): Week[] {
  const january = (day: number) => new Date(year, 0, day)
  const week = (first: Date, last: Date): Week => ({ ...read(first), last: read(last) })
  const monday = 1 + ((8 - january(1).getDay()) % 7)
  const yearEnd = new Date(year, 11, 31)

  const weeks = monday > 1 ? [week(january(1), january(monday - 1))] : []
  for (let index = 0; index < 52; index++) {
    const first = monday + index * 7
    weeks.push(week(january(first), january(first + 6)))
  }
  const afterLast = january(monday + 52 * 7)
  if (afterLast <= yearEnd) weeks.push(week(afterLast, yearEnd))
  else weeks.at(-1)!.last = read(yearEnd)
  return weeks
}
