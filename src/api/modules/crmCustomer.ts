import { get, part, post } from '@/api/endpoint'

/** CRM: customers. */
export const crmCustomer = {
  addCustomer: post<unknown, object>('/crm/crmCustomer/add'),
  editCustomer: post<unknown, object>('/crm/crmCustomer/edit'),
  getCustomerDetailById: get.path((custId) => `/crm/crmCustomer/detailById?custId=${part(custId)}`),
  getCustomerStatistics: post<unknown, object>('/crm/crmCustomer/statisticsByQuery'),
  getHomeCustomerStatistics: get('/crm/crmCustomer/statisticsMyCount'),
  getMyCustomers: post<unknown, object>('/crm/crmCustomer/myCustomers'),
  getReferrerCustomers: post<unknown, object | undefined>('/crm/crmCustomer/referrerCustomers'),
  giveUpCustomer: post<unknown, object>('/crm/crmCustomer/close'),
}
