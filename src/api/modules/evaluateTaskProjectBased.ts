/*
 * Lists the projects and, for one `projectId`, its customers by stage.
 * `addProjectWorkOrderFromApp` takes a person from type 0 into the user's own, type 1. The actions
 * name the person differently: claiming by project and customer, `transferProjectCustomer` by work
 * order, `giveUpCustomer` by `id`.
 */
import { get, post, type Paged } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { ValuationCounts, ValuationCustomer, ValuationProject } from '@/records/evaluation/customer'

/**
 * Shared by the list and the counts, so both can be asked with the same search; the list alone
 * adds a `type` and paging.
 */
interface CustomerFilter {
  projectId: Id
  nameOrDocumentNum: string
}

/** Evaluation projects and their customers. */
export const evaluateTaskProjectBased = {
  /** Claims a person. */
  addProjectWorkOrderFromApp: post<unknown, { projectId: Id; custId: Id }>(
    '/valuation/valuationWorkOrder/addProjectWorkOrderFromApp',
  ),
  /** `type`: 0 to be claimed, 1 the user's own, 2 done. */
  getCustomerList: post<ValuationCustomer[], Paged<CustomerFilter & { type: '0' | '1' | '2' }>>(
    '/valuation/valuationCustomer/app/listProjectCustomer',
  ),
  getEvaluatedList: post<unknown, object>('/valuation/valuationWorkOrder/project/projectDoneHomePage'),
  getNotEvaluatedList: post<unknown, object>('/valuation/valuationWorkOrder/project/projectPendingHomePage'),
  getProjectList: get<ValuationProject[]>('/valuation/valuationProject/list'),
  /** Stops the evaluation of a person. */
  giveUpCustomer: post<unknown, { id: Id; abandonReason: string }>('/valuation/valuationCustomer/giveUp'),
  listProjectCustomerCount: post<ValuationCounts, CustomerFilter>(
    '/valuation/valuationCustomer/app/listProjectCustomerCount',
  ),
  transferProjectCustomer: post<unknown, { workOrderId: Id }>('/valuation/valuationCustomer/app/transfer'),
}
