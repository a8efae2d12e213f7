import { post } from '@/api/endpoint'

/** Served customers, by nurse. */
export const serviceCustomerDetail = {
  getCareCustomerDetailsNurseList: post<unknown, object>(
    '/careorder/careAppDataBoard/careCustomerDetailsNurseList',
  ),
  getCareCustomerDetailsNurseTotal: post<unknown, object>(
    '/careorder/careAppDataBoard/careCustomerDetailsNurseTotal',
  ),
  getCustomerData: post<unknown, object>('/careorder/careAppDataBoard/unenjoyedAssistiveDetailsNurseList'),
  getStaticData: post<unknown, object>('/careorder/careAppDataBoard/unenjoyedAssistiveDetailsTotal'),
}
