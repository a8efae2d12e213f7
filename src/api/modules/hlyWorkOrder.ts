import { post } from '@/api/endpoint'

/** The nurse's order list and appeals. */
export const hlyWorkOrder = {
  applyForAppeal: post<unknown, object>('/careorder/order/applyForAppeal'),
  getFindCareOrderCount: post<unknown, object>('/careorder/order/findCareOrderCount'),
  getFindCareOrderList: post<unknown, object>('/careorder/order/findCareOrderList'),
}
