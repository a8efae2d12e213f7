import { crmCustomers } from '@/api/crmVariants'
import { get } from '@/api/endpoint'

/** CRM: customers. */
export const crmCustomer = {
  ...crmCustomers('/crm/crmCustomer'),
  getHomeCustomerStatistics: get<{ careCust: number; mainCust: number; referrerNum: number }>(
    '/crm/crmCustomer/statisticsMyCount',
  ),
}
