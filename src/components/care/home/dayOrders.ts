import type { BookedOrder, CareLine } from '@/flows/care/careLine'
import type { Road } from '@/flows/care/useOrderRoads'
import type { CareOrderRow, customerOf } from '@/records/care/careOrder'
import type { ApiResult } from '@/utils/request'

/** An order or a customer on a day's cards, whichever line it comes from. */
export interface DayItem {
  row: CareOrderRow
  /** What can be done with it: carried out, looked at, or booked. */
  kind: 'execute' | 'view' | 'book'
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
