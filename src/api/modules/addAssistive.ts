import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Devices for a customer of a sale request. */
export const addAssistive = {
  getAstList: get.path((zoneId) => `/assistive/allo/getAstList/${part(zoneId)}`),
  getCardList: post<unknown, { custId: Id; serviceType: Code; params: string }>(
    'assistive/saleOrder/listProductByAdapt',
  ),
  getCustomerInfo: post<unknown, { saleOrderNum: string; custId: Id }>(
    'assistive/saleOrder/getSaleRequestCustInfo',
  ),
  submit: post<unknown, { params: string; operIdentification: Id }>('/assistive/saleOrder/appendAssistive'),
}
