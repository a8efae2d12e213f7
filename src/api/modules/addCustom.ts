import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Customers of a sale request. */
export const addCustom = {
  addCustomer: post<
    unknown,
    { sysSaleInfos: string; deliveryPointId: Id; saleOrderNum: string; operIdentification: Id }
  >('/assistive/saleOrder/appendCustomer'),
  getCustomer: post<unknown, { custName: string; phone: string; pageNum: number; pageSize: number }>(
    'assistive/saleOrder/getCustomer',
  ),
}
