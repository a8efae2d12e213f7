import { post } from '@/api/endpoint'

/** Board of the customers added in a period. */
export const addCustomer = {
  getBottomData: post<unknown, object>('/careorder/careAppDataBoard/addCustomerPageBelow'),
  getTopData: post<unknown, object>('/careorder/careAppDataBoard/addCustomerPageAbove'),
}
