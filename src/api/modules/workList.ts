import { post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** The sales staff's work list. */
export const workList = {
  getAlloOrder: post<unknown, object>('/assistive/saleOrder/getAlloOrder'),
  getData: post<
    unknown,
    {
      pageNum: number
      pageSize: number
      aptamerUserId: Id
      workOrderType: Code
      nameOrPhone: string
      appointmentType: Code
      saleOrderStatus: Code
    }
  >('/assistive/adapt/getUndoInfoByType'),
  getOnetimePurchasingList: post<
    unknown,
    { nameOrPhone: string; pageNum: number; pageSize: number; isRepeatPurchase: boolean }
  >('/assistive/adapt/getOnetimePurchasingList'),
  removeOrder: post<unknown, { workOrderId: Id }>('/assistive/adapt/delWorkOrder'),
  selectBizCustomerAdaptList: post<unknown, { custId: Id; workOrderStatus: Code }>(
    '/assistive/adapt/selectBizCustomerAdaptList',
  ),
  updateConfigWorkOrder: post<
    unknown,
    { saleOrderNum: string; workOrderId: Id; saleOrderId: Id; custId: Id }
  >('/assistive/workOrder/updateConfigWorkOrder'),
}
