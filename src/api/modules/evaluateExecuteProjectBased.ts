import { post } from '@/api/endpoint'

/** Claiming the customers of an evaluation project, by ID card. */
export const evaluateExecuteProjectBased = {
  addIdentifyIdCard: post<unknown, object>('/valuation/valuationCustomer/addValuationCustomerGrabOrderAPP'),
  addIdentifyIdCardNew: post<unknown, object>('/valuation/valuationCustomer/checkCustomerGrabOrder'),
  getList: post<unknown, object>('/valuation/valuationWorkOrder/project/pendingValuationList'),
  identifyIdCard: post<unknown, object>('/valuation/valuationIdCard/recognizeIdCard', { timeout: 15000 }),
}
