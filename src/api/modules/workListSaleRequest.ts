import { post, type Guarded } from '@/api/endpoint'
import type { Id } from '@/records/codes'

interface SaleRequest {
  custId: Id
  workOrderId: Id
  deliveryPointId: Id
  remark: string
  /** The lines as JSON text. */
  params: string
}

/** The sale request raised from a work order. */
export const workListSaleRequest = {
  getData: post<unknown, { workOrderId: Id }>('/assistive/saleOrder/getAlloOrder'),
  getUserInfo: post<unknown, { workOrderId: Id }>('/assistive/workOrder/getConfigWorkOrder'),
  submit: post<unknown, Guarded<SaleRequest>>('/assistive/saleOrder/createSaleOrderAndAddAssistive'),
}
