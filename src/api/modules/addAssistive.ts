import { get, part, post, type Guarded } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { CustomerHead } from '@/records/leasing/assistiveCustomer'
import type { CardProposal, DeviceOffer } from '@/records/leasing/productCard'

interface RequestingCustomer extends CustomerHead {
  zoneId: Id
  serviceType: Code
  /** Nothing has been saved yet: the service type's proposal is shown, otherwise `resultMap`. */
  firstFlag: boolean
  resultMap: CardProposal
}

/** Devices for a customer of a sale request. */
export const addAssistive = {
  getAstList: get.path<DeviceOffer>((zoneId) => `/assistive/allo/getAstList/${part(zoneId)}`),
  getCardList: post<CardProposal, { custId: Id; serviceType: Code; params: { saleOrderNum: string } }>(
    'assistive/saleOrder/listProductByAdapt',
  ),
  getCustomerInfo: post<RequestingCustomer, { saleOrderNum: string; custId: Id }>(
    'assistive/saleOrder/getSaleRequestCustInfo',
  ),
  submit: post<unknown, Guarded<{ params: string }>>('/assistive/saleOrder/appendAssistive'),
}
