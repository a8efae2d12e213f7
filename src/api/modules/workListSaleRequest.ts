import { post, type Guarded } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { CustomerHead } from '@/records/leasing/assistiveCustomer'
import type { SaleOrderLine } from '@/records/leasing/saleOrder'

interface SaleRequest {
  custId: Id
  workOrderId: Id
  deliveryPointId: Id
  remark: string
  /** The lines as JSON text. */
  params: string
}

/** A device of a configuration that has not been asked for yet. */
export type ConfiguredLine = Omit<SaleOrderLine, 'number'> & { serviceType: Code; price: number; num: number }

/** The sale request raised from a work order. */
export const workListSaleRequest = {
  getData: post<ConfiguredLine[], { workOrderId: Id }>('/assistive/saleOrder/getAlloOrder'),
  getUserInfo: post<CustomerHead, { workOrderId: Id }>('/assistive/workOrder/getConfigWorkOrder'),
  submit: post<unknown, Guarded<SaleRequest>>('/assistive/saleOrder/createSaleOrderAndAddAssistive'),
}
