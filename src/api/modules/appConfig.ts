import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** A new configuration order. */
export const appConfig = {
  getData: post<unknown, object>('/assistive/adapt/getUndoInfoByType'),
  getWarehouse: get.path((custId) => `/assistive/warehouse/getByCustId?custId=${part(custId)}`),
  selectAppointmentDetailList: post<unknown, { onlineAppointId: Id }>(
    '/assistive/orderCreate/selectAppointmentDetailList',
  ),
  submit: post<
    unknown,
    {
      bizAlloInfos: string
      aptamerUserId: Id
      appointTime: string
      workOrderType: Code
      custId: Id
      isApp: boolean
      remark: string
      followUpId: Id
      deliveryPointId: Id
      saleRemark: string
    }
  >('/assistive/orderCreate/addOrder'),
}
