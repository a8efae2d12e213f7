/*
 * Takes the order requests from `crmOrders`, with `pcListByQuery` where `crmOrder` passes
 * `listByQuery`. The entries after the spread would replace shared ones of the same name.
 */
import { crmOrders } from '@/api/crmVariants'
import { post, type Paged } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { CrmCustomerType } from '@/records/crm/crmCustomer'
import type { CrmOrder } from '@/records/crm/crmOrder'

/** General CRM: follow-up orders, customer types and staff. */
export const crmOrderGeneral = {
  ...crmOrders('/crm/keltOrder', 'pcListByQuery'),
  getCustomerTypeList: post<CrmCustomerType[], { status: string }>('/crm/keltCustomerType/listByQuery'),
  getOrderPageByQuery: post<
    CrmOrder[],
    Paged<{
      followerId: Id
      /** The way of the follow-up. */
      type: string
      custType: Code
      startTime: string
      endTime: string
      followerStatus: string
      /**
       * Required beside `followerStatus`: a query that uses one of the two must still send the
       * other.
       */
      statusList: string[]
    }>
  >('/crm/keltOrder/pcPageByQuery'),
}
