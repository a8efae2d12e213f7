import type { Code, Id } from '@/records/codes'
import type { ApiResult } from '@/utils/request'
import type { CustomerFields } from './customerFacts'

/** A customer who waits for a visit, or a booked visit. */
export type BookingRow = CustomerFields & {
  custId: Id
  custName: string
  workOrderId?: Id | null
  /** 1 adaptation, 2 configuration. */
  workOrderType?: Code
  /** 1 while a booked visit is not executed. */
  workOrderStatus?: Code
  appointTime?: string
  /** Days since the last delivery, and the end of the lease with the days until then. */
  lastDeliveryTime?: number
  endDate?: string | null
  expirationTime?: number
}

/** The search fields travel under these names, the number as that of the agent. */
export interface BookingFilter {
  custName: string
  familyMemberPhone: string
  pageNum?: number
  pageSize?: number
}

/** A list of `BookingPage`: what it shows, and what can be done with a row. */
export interface BookingTab {
  title?: string
  /** The kind of all its visits, whatever the rows say: 1 adaptation, 2 configuration. Without it each row tells. */
  workOrderType?: Code
  /** Its rows are booked visits; customers who wait for one when absent. */
  booked?: boolean
  load: (filter: BookingFilter) => Promise<ApiResult<BookingRow[]>>
  /** The list comes page by page. */
  pageSize?: number
  /** Names of `customerFacts`. */
  facts: string
  /** Sets the time of a visit: a new one, or that of a visit that is not executed. */
  time: {
    label: string
    /** What opens in the field; without it the time that was chosen last. */
    preset?: (row: BookingRow) => string
    send: (row: BookingRow, appointTime: string, operIdentification: number | string) => Promise<ApiResult>
    done: string
  }
  /** Gives a visit up. */
  drop?: {
    label: string
    title: string
    placeholder?: string
    send: (row: BookingRow, reason: string) => Promise<ApiResult>
    done: string
  }
}
