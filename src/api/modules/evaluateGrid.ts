import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { EvaluationGridPage } from '@/records/evaluation/grid'

/** Evaluation results of a project. */
export const evaluateGrid = {
  getGirdList: post<unknown, object>('/valuation/valuationResult/customValuationHomePage'),
  getGirdListNew: post<
    EvaluationGridPage,
    { workOrderId: Id | null; custId: Id | null; projectId: Id | null; isDone: false }
  >('/valuation/valuationResult/customValuationProjectApp'),
}
