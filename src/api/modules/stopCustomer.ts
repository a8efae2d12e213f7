import { post } from '@/api/endpoint'

/** Board of stopped and abnormal customers. */
export const stopCustomer = {
  getAbnormalCustomerPage: post<unknown, object>('/careorder/careAppDataBoard/abnormalCustomerPage'),
  getBottomData: post<unknown, object>('/careorder/careAppDataBoard/deactivateCustomerPageBelow'),
  getTopData: post<unknown, object>('/careorder/careAppDataBoard/deactivateCustomerPageAbove'),
}
