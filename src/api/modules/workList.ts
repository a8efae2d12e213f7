import { post, type Paged } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'

interface WorkListFilter {
  aptamerUserId: Id
  workOrderType: Code
  nameOrPhone: string
  appointmentType: string
  saleOrderStatus: string
}

/** The sales staff's work list. */
export const workList = {
  getAlloOrder: post<unknown, object>('/assistive/saleOrder/getAlloOrder'),
  getData: post<ServiceWorkOrder[], Paged<WorkListFilter>>('/assistive/adapt/getUndoInfoByType'),
  getOnetimePurchasingList: post<unknown, Paged<{ nameOrPhone: string; isRepeatPurchase: true | '' }>>(
    '/assistive/adapt/getOnetimePurchasingList',
  ),
  removeOrder: post<unknown, { workOrderId: Id }>('/assistive/adapt/delWorkOrder'),
  selectBizCustomerAdaptList: post<unknown, { custId: Id; workOrderStatus: Code }>(
    '/assistive/adapt/selectBizCustomerAdaptList',
  ),
  /** Binds a sale request to a configuration. */
  updateConfigWorkOrder: post<
    unknown,
    { saleOrderNum: string; workOrderId: Id; saleOrderId: Id; custId: Id }
  >('/assistive/workOrder/updateConfigWorkOrder'),
}
