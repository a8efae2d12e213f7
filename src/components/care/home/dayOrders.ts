import type { BookedOrder, CareLine } from '@/flows/care/careLine'
import type { Road } from '@/flows/care/useOrderRoads'
import { RECOMMENDED, TO_EXECUTE, type CareOrderRow, type customerOf } from '@/records/care/careOrder'
import { sameCode } from '@/records/codes'
import type { ApiResult } from '@/utils/request'

/** An order or a customer on a day's cards, whichever line it comes from. */
export interface DayItem {
  row: CareOrderRow
  /** What can be done with it: carried out, looked at, booked, or accepted on the list of all orders. */
  kind: 'execute' | 'view' | 'book' | 'offer'
  label: string
  /** What counts now: the hour of the visit, or how many visits are left. */
  times: string[]
  customer: ReturnType<typeof customerOf>
  /** Kilometres from the staff. */
  distance?: number
  /** Something is overdue. */
  tip?: string
  /** When the customer was visited last. */
  last?: string
}

/** Where a line's day comes from, and what its cards lead to. */
export interface DayOrders {
  line: CareLine
  load(day: string): Promise<ApiResult<DayItem[]>>
  /** What the other time of a visit depends on; see `OrderOperations`. */
  movable(row: CareOrderRow, day: string): { order: BookedOrder; month: string | null; preset: string }
  book(row: CareOrderRow): Road
  /** The special report's customer. */
  reported(row: CareOrderRow): Record<string, unknown>
}

const visitsLeft = (row: CareOrderRow, tellsBenefit: boolean) => [
  tellsBenefit ? `待遇：${row.enjoyBenefitsFrequency ?? 0}次` : '',
  row.custPlanFrequency ? `计划：${row.custPlanFrequency}次` : '',
  row.custRemainingFrequency ? `剩余：${row.custRemainingFrequency}次` : '',
]

const appointment = ({ appointTime = '', planServiceDuration }: CareOrderRow) => [
  appointTime.split(':', 2).join(':'),
  planServiceDuration ? `${planServiceDuration}分钟` : '',
]

/** What counts now, by the state that the day's list tells. */
export function timesOf(row: CareOrderRow, tellsBenefit: boolean): string[] {
  const is = (status: string) => sameCode(row.careOrderStatus, status)
  const times = is(RECOMMENDED)
    ? visitsLeft(row, tellsBenefit)
    : is(TO_EXECUTE)
      ? appointment(row)
      : [row.signInTime, row.signOutTime]
  return times.filter((text) => !!text) as string[]
}

export function lastVisit({ lastSignOutTime, medicalPushTime }: CareOrderRow) {
  if (lastSignOutTime) return `最近上门时间：${lastSignOutTime}`
  return medicalPushTime && `医保推送时间：${medicalPushTime}`
}
