import type { OrderStart } from '@/flows/sign/useTrainingSignIn'
import type { CareOrderRow } from '@/records/care/careOrder'
import type { Code, Id } from '@/records/codes'
import type { DictEntry } from '@/records/dictEntry'
import type { VisitType } from '@/records/followUp/customerFollowup'
import type { Route } from '@/routes'
import type { ApiResult } from '@/utils/request'
import type { OrderRoads } from './useOrderRoads'

/** A booked visit that is moved or deleted; the lists' rows fit. */
export type BookedOrder = Pick<
  CareOrderRow,
  | 'careOrderId'
  | 'careCustId'
  | 'custId'
  | 'careCustName'
  | 'custName'
  | 'carePlanId'
  | 'zoneId'
  | 'appointTime'
>

/** What a home tells the lists that it opens: "1" nursing or "2" training, and whose customers. */
export interface ListItem {
  type?: Code
  zoneId?: Id
  projectId?: Id
}

/**
 * A line of care at home, as the screens see it that several lines share: its pages, its requests, its roads. What a
 * single screen needs beyond this is a table beside that screen's component.
 */
export interface CareLine {
  /** Its name at the back end. Lines number their customers and orders alike: what is about one of them begins with it. */
  name: VisitType
  pages: Record<'home' | 'workOrders' | 'customer' | 'booking' | 'report', Route>
  /** "1" nursing, "2" training; empty when the home menu told none. */
  orderType(): Code
  isNursing(): boolean
  /** The disability grades by which a list's customers are searched. */
  grades(item: ListItem): Promise<ApiResult<DictEntry[]>>
  /** Moves a booked visit; `operIdentification` refuses a repeated submission. */
  moveOrder(order: BookedOrder, appointTime: string, operIdentification: Id): Promise<ApiResult>
  deleteOrder(careOrderId: Id): Promise<ApiResult>
  /**
   * The visits of an order's customer, or those alone that wait for execution, or to be accepted: they tell what became of
   * the order.
   */
  ordersOf(order: BookedOrder, state?: 'booked' | 'offered'): Promise<ApiResult<CareOrderRow[]>>
  useRoads(start: OrderStart): OrderRoads
}
