import { formatDate, monthEnd, parseDate } from '@/utils/date'

const endOfDay = (date: Date) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate(), 23, 59, 59, 999)

/**
 * When a booked visit can be moved to: within the rest of this month when it belongs to it, else within the next one.
 * `month` is any moment of the visit's month.
 */
export function moveRange(month: string | undefined, now = new Date()): { min: Date; max: Date } {
  const date = parseDate(month)
  const isThisMonth = date?.getFullYear() === now.getFullYear() && date.getMonth() === now.getMonth()
  if (isThisMonth) return { min: now, max: endOfDay(monthEnd(now)) }
  const next = new Date(now.getFullYear(), now.getMonth() + 1, 1)
  return { min: next, max: endOfDay(monthEnd(next)) }
}

/** Whether a day, or a moment's day, has come: visits of later days cannot be carried out yet. */
export const hasCome = (day: string | undefined, now = new Date()) =>
  (day ?? '').slice(0, 10) <= formatDate(now, 'yyyy-MM-dd')
