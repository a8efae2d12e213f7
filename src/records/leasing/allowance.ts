import { dayText } from '@/utils/date'

const DAY = 86_400_000

/** The allowance ends with the year: its last day, and how many days there are until it begins. */
export function allowanceEnd(now = new Date()) {
  const end = new Date(now.getFullYear(), 11, 31)
  return {
    date: dayText(end),
    days: Math.max(0, Math.ceil((end.getTime() - now.getTime()) / DAY)),
  }
}

/** How much of it is used, in percent; nothing when there is none, or nothing is left. */
export const usedShare = (total: unknown, left: unknown) =>
  Number(total) && Number(left)
    ? `${((100 * (Number(total) - Number(left))) / Number(total)).toFixed(2)}%`
    : ''
