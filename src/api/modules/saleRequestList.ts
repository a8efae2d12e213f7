import { post, type Guarded, type Paged } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { SaleOrder } from '@/records/leasing/saleOrder'

interface RequestFilter {
  custName: string
  deliveryPointId: Id
  requestStatusList: Code[]
}

/** Sale requests and returns. */
export const saleRequestList = {
  cancelRequest: post<unknown, Guarded<{ saleOrderNum: string; serviceType: Code }>>(
    '/assistive/saleOrder/cancelSysSaleOrder',
  ),
  checkConfiguration: post<unknown, { saleOrderNum: string }>('/assistive/saleOrder/checkSaleOrder'),
  getAllList: post<SaleOrder[], Paged<RequestFilter>>('/assistive/saleOrder/getAppRequestList'),
  getAppliedList: post<unknown, object>('/assistive/saleOrder/getSubmitList'),
  getChargeBackList: post<SaleOrder[], Paged<RequestFilter>>('/assistive/saleOrder/getFallbackOrderList'),
}
