import { post } from '@/api/endpoint'

/** Customers without a finished plan this month, in one store. */
export const noPlanForMonthDetail = {
  getCustomerData: post<unknown, object>('/careorder/customer/unFinishedServiceUser'),
  getDoubleLine: post<unknown, object>('/careorder/customer/unFinishedStore'),
  getServiceData: post<unknown, object>('/careorder/customer/unFinishedTotalStore'),
}
