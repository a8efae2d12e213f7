import { post, type Paged } from '@/api/endpoint'
import type { Code } from '@/records/codes'

/** An empty text filters nothing. */
interface OrderFilter {
  careOrderType: Code
  careOrderStatus: Code
  auditStatus: Code
  custAppointmentStatus: Code
  careCustName: string
}

/** The nurse's order list and appeals. */
export const hlyWorkOrder = {
  applyForAppeal: post<unknown, object>('/careorder/order/applyForAppeal'),
  getFindCareOrderCount: post<unknown, { careOrderType: Code }>('/careorder/order/findCareOrderCount'),
  getFindCareOrderList: post<unknown, Paged<OrderFilter>>('/careorder/order/findCareOrderList'),
}
