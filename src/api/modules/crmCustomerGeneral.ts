import { get, part, post } from '@/api/endpoint'

/** General CRM: customers. */
export const crmCustomerGeneral = {
  addCustomer: post<unknown, object>('/crm/keltCustomer/add'),
  editCustomer: post<unknown, object>('/crm/keltCustomer/edit'),
  getCustomerDetailById: get.path((custId) => `/crm/keltCustomer/detailById?custId=${part(custId)}`),
  getCustomerStatistics: post<unknown, object>('/crm/keltCustomer/statisticsByQuery'),
  getMyCustomers: post<unknown, object>('/crm/keltCustomer/myCustomers'),
  getReferrerCustomers: post<unknown, object>('/crm/keltCustomer/referrerCustomers'),
  getTeamCustomerStatistics: post<unknown, object>('/crm/keltCustomer/statisticsByLeader'),
  getTeamCustomerStatisticsInfo: post<unknown, object>('/crm/keltCustomer/statisticsInfoByLeader'),
  giveUpCustomer: post<unknown, object>('/crm/keltCustomer/close'),
}
