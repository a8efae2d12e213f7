import { post, type Guarded, type Paged } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Customers of a sale request. */
export const addCustom = {
  addCustomer: post<unknown, Guarded<{ saleOrderNum: string; deliveryPointId: Id; sysSaleInfos: object[] }>>(
    '/assistive/saleOrder/appendCustomer',
  ),
  getCustomer: post<unknown, Paged<{ custName: string; phone: string }>>('assistive/saleOrder/getCustomer'),
}
