import { post } from '@/api/endpoint'

/** Evaluation tasks without a project. */
export const evaluateTaskNoProjectBased = {
  getEvaluatedList: post<unknown, object>('/valuation/valuationWorkOrder/nonProject/doneValuationList'),
  getNotEvaluatedList: post<unknown, object>('/valuation/valuationWorkOrder/nonProject/pendingValuationList'),
}
