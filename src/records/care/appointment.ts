import { sameCode, type Code, type Id } from '@/records/codes'
import { dayText, monthEnd, parseDate } from '@/utils/date'

/** What a page hands to the booking. */
export interface BookingItem {
  careCustId?: Id
  carePlanId?: Id
  /** The refused order that is booked anew. */
  careOrderId?: Id
  auditStatus?: Code
  isReschedule?: '1'
  /** The month of the plan: "1" this one, "2" the next. */
  month?: Code
  /** The booking began at the home's list of the day. */
  homeJoin?: Code
}

/** The first day of the month of a plan. */
export const planMonth = ({ month }: Pick<BookingItem, 'month'>, now = new Date()) =>
  dayText(new Date(now.getFullYear(), now.getMonth() + (sameCode(month, 2) ? 1 : 0), 1))

/** The day on which the booking's calendar opens; `chosen` is the day chosen at the home. */
export function openingDay(item: BookingItem, chosen: string, now = new Date()): string {
  const today = dayText(now)
  if (item.homeJoin) return chosen > today ? chosen : today
  return sameCode(item.month, 2) ? planMonth(item, now) : today
}

const endOfDay = (date: Date) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate(), 23, 59, 59, 999)

/**
 * When a booked visit can be moved to: within the rest of this month when it belongs to it or was left over from an
 * earlier one, else within the next month. `month` is any moment of the visit's month.
 */
export function moveRange(month: string | undefined, now = new Date()): { min: Date; max: Date } {
  const date = parseDate(month)
  const next = new Date(now.getFullYear(), now.getMonth() + 1, 1)
  const first = date && date < next ? now : next
  return { min: first, max: endOfDay(monthEnd(first)) }
}

/** Whether a day, or a moment's day, has come: visits of later days cannot be carried out yet. */
export const hasCome = (day: string | undefined, now = new Date()) => (day ?? '').slice(0, 10) <= dayText(now)
