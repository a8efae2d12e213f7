import { get, post } from '@/api/endpoint'

/** Evaluation projects and their customers. */
export const evaluateTaskProjectBased = {
  addProjectWorkOrderFromApp: post<unknown, object>(
    '/valuation/valuationWorkOrder/addProjectWorkOrderFromApp',
  ),
  getCustomerList: post<unknown, object>('/valuation/valuationCustomer/app/listProjectCustomer'),
  getEvaluatedList: post<unknown, object>('/valuation/valuationWorkOrder/project/projectDoneHomePage'),
  getNotEvaluatedList: post<unknown, object>('/valuation/valuationWorkOrder/project/projectPendingHomePage'),
  getProjectList: get('/valuation/valuationProject/list'),
  giveUpCustomer: post<unknown, object>('/valuation/valuationCustomer/giveUp'),
  listProjectCustomerCount: post<unknown, object>(
    '/valuation/valuationCustomer/app/listProjectCustomerCount',
  ),
  transferProjectCustomer: post<unknown, object>('/valuation/valuationCustomer/app/transfer'),
}
