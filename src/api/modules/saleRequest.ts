import { get, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** A new sale request. */
export const saleRequest = {
  deleteSale: post<unknown, { saleOrderNum: string }>('assistive/saleOrder/deleteSaleRequest'),
  getSaleOrderNum: get('/assistive/saleOrder/getOrderNum'),
  getWarehouse: get('/assistive/warehouse/getSimpleListByUserId'),
  submit: post<
    unknown,
    { deliveryPointId: Id; saleOrderNum: string; sysSaleInfos: string; operIdentification: Id }
  >('/assistive/saleOrder/submitSaleRequest'),
}
