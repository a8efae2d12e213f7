import { post } from '@/api/endpoint'
import type { Code } from '@/records/codes'

/** The drivers' lists and their counts. */
export const driverManage = {
  getBadge: post('/assistive/deliveryWorkOrder/getDeliveryWorkOrderNum'),
  getDeliverList: post<
    unknown,
    { statusList: Code[]; deliveryPointName: string; monthType: Code; year: Code }
  >('/assistive/deliveryWorkOrder/getDeliveryList'),
  getRecycleList: post<
    unknown,
    { statusList: Code[]; deliveryPointName: string; monthType: Code; year: Code }
  >('/assistive/deliveryWorkOrder/getRecoveryCustList'),
  getReturnList: post<
    unknown,
    { statusList: Code[]; fromDeliveryPointName: string; monthType: Code; year: Code }
  >('/assistive/deliveryWorkOrder/getReturnGoodsList'),
}
