import type { DayItem } from '@/components/care/home/dayOrders'
import type { CareLine } from '@/flows/care/careLine'
import type { Road } from '@/flows/care/useOrderRoads'
import type { BookingItem } from '@/records/care/appointment'
import type { ApiResult } from '@/utils/request'

/** Whom a visit is for, and what is planned for it. */
export interface Booked {
  careCustName?: string
  plan?: string
}

/** How a line books a visit. */
export interface BookingLine {
  /** Shown above the calendar: the wrong customer is noticed before the booking. */
  subject(item: BookingItem): Promise<ApiResult<Booked>>
  /** The day on which the calendar opens. */
  openingDay(item: BookingItem): string
  /** Whether other months can be chosen. */
  isFree(item: BookingItem): boolean
  /** The day's visits, by what `DayItem.kind` tells of them. */
  loadDay(item: BookingItem, day: string): Promise<ApiResult<DayItem[]>>
  line: CareLine
  /** What the endpoint wants behind `submitNumber`; without it a booking that is sent twice is made twice. */
  guard?: string
  /** `time` is "HH:mm"; `submitNumber` refuses a repeated booking. */
  book(
    item: BookingItem,
    visit: { day: string; time: string; submitNumber: string | number },
  ): Promise<ApiResult>
  /** What is said of a booking, and where it leads; `alone` where no way leads from there to the pages below. */
  booked(item: BookingItem): { message: string; road: Road; alone?: true }
}
