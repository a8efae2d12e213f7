import { post } from '@/api/endpoint'

/** Served customers, by region and store. */
export const serviceCustomer = {
  getCareCustomerDetailsTree: post<unknown, object>('/careorder/careAppDataBoard/careCustomerDetailsTree', {
    timeout: 30000,
  }),
  getChartData: post<unknown, object>('/careorder/careAppDataBoard/effectiveCustomersLineChart'),
  getStaticData: post<unknown, object>('/careorder/careAppDataBoard/unenjoyedAssistiveDetailsTotal'),
  getTreeData: post<unknown, object>('/careorder/careAppDataBoard/unenjoyedAssistiveDetailsTree'),
}
