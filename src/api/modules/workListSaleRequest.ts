import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** The sale request raised from a work order. */
export const workListSaleRequest = {
  getData: post<unknown, { workOrderId: Id }>('/assistive/saleOrder/getAlloOrder'),
  getUserInfo: post<unknown, { workOrderId: Id }>('/assistive/workOrder/getConfigWorkOrder'),
  submit: post<
    unknown,
    {
      custId: Id
      deliveryPointId: Id
      workOrderId: Id
      remark: string
      params: string
      operIdentification: Id
    }
  >('/assistive/saleOrder/createSaleOrderAndAddAssistive'),
}
