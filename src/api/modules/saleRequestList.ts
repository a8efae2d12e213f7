import { post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Sale requests and returns. */
export const saleRequestList = {
  cancelRequest: post<unknown, { saleOrderNum: string; serviceType: Code; operIdentification: Id }>(
    '/assistive/saleOrder/cancelSysSaleOrder',
  ),
  checkConfiguration: post<unknown, { saleOrderNum: string }>('/assistive/saleOrder/checkSaleOrder'),
  getAllList: post<
    unknown,
    { custName: string; deliveryPointId: Id; requestStatusList: Code[]; pageNum: number; pageSize: number }
  >('/assistive/saleOrder/getAppRequestList'),
  getAppliedList: post<unknown, object>('/assistive/saleOrder/getSubmitList'),
  getChargeBackList: post<
    unknown,
    { custName: string; deliveryPointId: Id; requestStatusList: Code[]; pageNum: number; pageSize: number }
  >('/assistive/saleOrder/getFallbackOrderList'),
}
