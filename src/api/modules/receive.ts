import { post } from '@/api/endpoint'

/** Collection at a delivery point. */
export const receive = {
  getData: post<unknown, { saleOrderNum: string }>('/assistive/saleOrder/receiveDetail'),
  submit: post<unknown, object>('/assistive/saleOrder/spsReceive'),
}
