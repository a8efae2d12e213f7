import { dayText } from '../core.ts'
import type { Caseload } from './caseload.ts'

export interface Period {
  /** 1 this week, 2 this month, 3 this year; otherwise the range */
  dateType?: string | number
  startTime?: string
  endTime?: string
}

export function startOfPeriod(dateType: unknown): string | undefined {
  const now = new Date()
  const [year, month, day] = [now.getFullYear(), now.getMonth(), now.getDate()]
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
  return start ? time >= start : time >= (startTime || '') && (!endTime || time <= endTime)
}

const POINTS_PER_HALF_HOUR = 1

/** What the staff member's services earned, newest first. A refused audit takes the points back. */
export const pointsIn = (work: Caseload, period: Period = {}) =>
  work.orders
    .filter(
      (order) =>
        order.careOrderStatus === '2' &&
        order.auditStatus !== '2' &&
        order.performerUserId === work.user.uid &&
        isWithin(order.signOutTime!, period),
    )
    .sort((a, b) => b.signOutTime!.localeCompare(a.signOutTime!))
    .map((order) => ({
      typeDesc: order.careOrderType === '1' ? '护理上门' : '培训上门',
      custId: order.careCustId,
      careCustName: work.customerOf(order).info.careCustName,
      signInTime: order.signInTime!,
      signOutTime: order.signOutTime!,
      point: Math.round(work.serviceOf(order).minutes / 30) * POINTS_PER_HALF_HOUR,
    }))
