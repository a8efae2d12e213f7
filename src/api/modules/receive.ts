import { post, type Guarded } from '@/api/endpoint'
import type { SaleOrder } from '@/records/leasing/saleOrder'

/** Collection at a delivery point. */
export const receive = {
  getData: post<SaleOrder, { saleOrderNum: string | null }>('/assistive/saleOrder/receiveDetail'),
  submit: post<unknown, Guarded<SaleOrder & { address: string; lnglat: string }>>(
    '/assistive/saleOrder/spsReceive',
  ),
}
