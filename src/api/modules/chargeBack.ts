import { post, type Guarded } from '@/api/endpoint'
import type { SaleOrder } from '@/records/leasing/saleOrder'

/** Return of a sale order. */
export const chargeBack = {
  getData: post<SaleOrder, { saleOrderNum: string; removeOtherApplications: true }>(
    '/assistive/saleOrder/getSaleInfoByOrderNum',
  ),
  submit: post<unknown, Guarded<SaleOrder & { fallbackReason: string }>>(
    '/assistive/saleOrder/fallbackOrder',
  ),
}
