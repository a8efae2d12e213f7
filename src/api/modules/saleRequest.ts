import { get, post, type Guarded } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { Warehouse } from '@/records/leasing/warehouse'

/** A new sale request. */
export const saleRequest = {
  deleteSale: post<unknown, { saleOrderNum: string }>('assistive/saleOrder/deleteSaleRequest'),
  getSaleOrderNum: get<{ orderNum: string }>('/assistive/saleOrder/getOrderNum'),
  getWarehouse: get<Warehouse[]>('/assistive/warehouse/getSimpleListByUserId'),
  submit: post<
    unknown,
    Guarded<{ saleOrderNum: string; deliveryPointId: Id; sysSaleInfos: { custId: Id }[] }>
  >('/assistive/saleOrder/submitSaleRequest'),
}
