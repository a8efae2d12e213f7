import { post, type Paged } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { AssistiveCustomer } from '@/records/leasing/assistiveCustomer'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'

interface WorkListFilter {
  aptamerUserId: Id
  workOrderType: Code
  nameOrPhone: string
  appointmentType: string
  saleOrderStatus: string | null
}

/** A customer who may buy products that are bought once. */
export interface OneTimeBuyer extends AssistiveCustomer {
  oneTimeAssistiveConfigSituationList: {
    astName: string
    /** 1 not adapted, 2 not bought, 3 can be bought again, 4 neither. */
    configSituation: Code
    buyTime?: string
  }[]
}

/** The sales staff's work list. */
export const workList = {
  getAlloOrder: post<unknown, object>('/assistive/saleOrder/getAlloOrder'),
  getData: post<ServiceWorkOrder[], Paged<WorkListFilter>>('/assistive/adapt/getUndoInfoByType'),
  getOnetimePurchasingList: post<OneTimeBuyer[], Paged<{ nameOrPhone: string; isRepeatPurchase: true | '' }>>(
    '/assistive/adapt/getOnetimePurchasingList',
  ),
  removeOrder: post<unknown, { workOrderId: Id }>('/assistive/adapt/delWorkOrder'),
  /** The customer's unfinished adaptations. */
  selectBizCustomerAdaptList: post<ServiceWorkOrder[], { custId: Id; workOrderStatus: Code }>(
    '/assistive/adapt/selectBizCustomerAdaptList',
  ),
  /** Binds a sale request to a configuration. */
  updateConfigWorkOrder: post<
    unknown,
    { saleOrderNum: string; workOrderId: Id; saleOrderId: Id; custId: Id }
  >('/assistive/workOrder/updateConfigWorkOrder'),
}
