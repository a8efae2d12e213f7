import { api } from '@/api'
import type { OrderStart } from '@/flows/sign/useTrainingSignIn'
import type { CareOrderRow } from '@/records/care/careOrder'
import type { Code, Id } from '@/records/codes'
import { careOrderType, isNursing } from '@/utils/careRole'
import type { ApiResult } from '@/utils/request'
import { useOrderRoads, type OrderRoads } from './useOrderRoads'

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

/**
 * A line of care at home, as the screens see it that several lines share: its pages, its requests, its roads. What a
 * single screen needs beyond this is a table beside that screen's component.
 */
export interface CareLine {
  pages: Record<'home' | 'workOrders' | 'customer' | 'booking' | 'report', string>
  /** Where the lists of customers stand: `${customerPages}/myCustomer/myCustomer`. */
  customerPages: string
  /** "1" nursing, "2" training; empty when the home menu told none. */
  orderType(): Code
  isNursing(): boolean
  /** Moves a booked visit; `operIdentification` refuses a repeated submission. */
  moveOrder(order: BookedOrder, appointTime: string, operIdentification: Id): Promise<ApiResult>
  deleteOrder(careOrderId: Id): Promise<ApiResult>
  useRoads(start: OrderStart): OrderRoads
}

const ROOT = '/pages/longCareDropIn/longCareManege/longCareDropIn-hly'
const CUSTOMERS = `${ROOT}/customerPage`

/** Long-term care. */
export const care: CareLine = {
  pages: {
    home: `${ROOT}/index`,
    workOrders: `${ROOT}/workOrder/workOrder`,
    customer: `${CUSTOMERS}/customerDetail/customerDetail`,
    booking: `${CUSTOMERS}/appointmentRegistration/appointmentRegistration`,
    report: `${CUSTOMERS}/special-report/special-report`,
  },
  customerPages: CUSTOMERS,
  orderType: careOrderType,
  isNursing,
  moveOrder: (order, appointTime, operIdentification) =>
    api.careDropIn.updateTime({
      careOrderId: order.careOrderId!,
      appointTime,
      operIdentification,
      carePlanId: order.carePlanId,
      zoneId: order.zoneId,
      careCustId: order.careCustId ?? order.custId,
    }),
  deleteOrder: (careOrderId) => api.careDropIn.delOrder({ careOrderId }),
  useRoads: useOrderRoads,
}
