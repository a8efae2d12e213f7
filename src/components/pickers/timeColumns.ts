import { formatDate, parseDate } from '@/utils/date'

export type TimeMode = 'datetime' | 'date' | 'time' | 'month' | 'year'

/** A moment, or its text in any form that `parseDate` reads. */
export type Moment = Date | string | undefined | null

/** Which of year, month, day, hour and minute a mode chooses, and the text that it gives. */
const MODES: Record<TimeMode, { from: number; to: number; pattern: string }> = {
  datetime: { from: 0, to: 5, pattern: 'yyyy-MM-dd HH:mm:ss' },
  date: { from: 0, to: 3, pattern: 'yyyy-MM-dd' },
  time: { from: 3, to: 5, pattern: 'HH:mm' },
  month: { from: 0, to: 2, pattern: 'yyyy-MM' },
  year: { from: 0, to: 1, pattern: 'yyyy' },
}
const UNITS = ['年', '月', '日', '时', '分']

export const toDate = (moment: Moment) => (moment instanceof Date ? moment : parseDate(moment))

const parts = (date: Date) => [
  date.getFullYear(),
  date.getMonth() + 1,
  date.getDate(),
  date.getHours(),
  date.getMinutes(),
]
const fromParts = ([year, month, day, hour, minute]: number[]) =>
  new Date(year!, month! - 1, day!, hour!, minute!)

export interface Bounds {
  min: Date
  max: Date
}

/** Where a screen sets no bound, a hundred years back serve birthdays. */
export function boundsOf(mode: TimeMode, min: Moment, max: Moment): Bounds {
  const now = new Date()
  const [year, month, day] = [now.getFullYear(), now.getMonth(), now.getDate()]
  const widest =
    mode === 'time'
      ? { min: new Date(year, month, day), max: new Date(year, month, day, 23, 59) }
      : { min: new Date(year - 100, 0, 1), max: new Date(year + 20, 11, 31, 23, 59, 59) }
  const bounds = { min: toDate(min) ?? widest.min, max: toDate(max) ?? widest.max }
  return bounds.min <= bounds.max ? bounds : { min: bounds.min, max: bounds.min }
}

export interface TimeColumns {
  /** The moment shown as chosen: the one asked for, moved between the bounds. */
  chosen: Date
  columns: { text: string; value: number }[][]
  values: number[]
}

/** The wheels of a mode for a chosen moment; each offers only what the bounds and the wheels before it allow. */
export function timeColumns(mode: TimeMode, wanted: Date, { min, max }: Bounds): TimeColumns {
  const { from, to } = MODES[mode]
  const chosen = wanted < min ? min : wanted > max ? max : wanted
  const [low, high, now] = [parts(min), parts(max), parts(chosen)]
  const widest = [
    [low[0]!, high[0]!],
    [1, 12],
    [1, new Date(now[0]!, now[1]!, 0).getDate()],
    [0, 23],
    [0, 59],
  ]
  const columns = []
  for (let unit = from; unit < to; unit++) {
    const at = (bound: number[]) => bound.slice(from, unit).every((part, index) => part === now[from + index])
    const first = at(low) ? low[unit]! : widest[unit]![0]!
    const last = at(high) ? high[unit]! : widest[unit]![1]!
    columns.push(
      Array.from({ length: last - first + 1 }, (_, index) => ({
        text: `${first + index}${UNITS[unit]}`,
        value: first + index,
      })),
    )
  }
  return { chosen, columns, values: now.slice(from, to) }
}

/** The moment that the wheels tell; the 31st of a shorter month is its last day. */
export function momentOf(mode: TimeMode, values: number[], before: Date): Date {
  const { from } = MODES[mode]
  const all = parts(before)
  all.splice(from, values.length, ...values)
  if (mode === 'month' || mode === 'year') all[2] = 1
  all[2] = Math.min(all[2]!, new Date(all[0]!, all[1]!, 0).getDate())
  return fromParts(all)
}

export const timeText = (mode: TimeMode, moment: Date) => formatDate(moment, MODES[mode].pattern)
