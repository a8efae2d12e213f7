import { post, type Guarded, type Paged } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'

/** A customer who can be added: 1 has had devices before, 0 was pushed and not visited yet. */
export type RequestCustomer = AssistiveCustomerRow & { aptamerStatus?: Code }

/** Customers of a sale request. */
export const addCustom = {
  addCustomer: post<
    unknown,
    Guarded<{ saleOrderNum: string; deliveryPointId: Id; sysSaleInfos: { custId: Id }[] }>
  >('/assistive/saleOrder/appendCustomer'),
  getCustomer: post<RequestCustomer[], Paged<{ custName: string; phone: string }>>(
    'assistive/saleOrder/getCustomer',
  ),
}
