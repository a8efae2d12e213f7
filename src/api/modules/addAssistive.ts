import { get, part, post, type Guarded } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { DeviceOffer, ProductProposal } from '@/records/leasing/productCard'

/** Devices for a customer of a sale request. */
export const addAssistive = {
  getAstList: get.path<DeviceOffer>((zoneId) => `/assistive/allo/getAstList/${part(zoneId)}`),
  getCardList: post<ProductProposal, { custId: Id; serviceType: Code; params: { saleOrderNum: string } }>(
    'assistive/saleOrder/listProductByAdapt',
  ),
  getCustomerInfo: post<unknown, { saleOrderNum: string; custId: Id }>(
    'assistive/saleOrder/getSaleRequestCustInfo',
  ),
  submit: post<unknown, Guarded<{ params: string }>>('/assistive/saleOrder/appendAssistive'),
}
