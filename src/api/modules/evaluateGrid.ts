import { post } from '@/api/endpoint'

/** Evaluation results of a project. */
export const evaluateGrid = {
  getGirdList: post<unknown, object>('/valuation/valuationResult/customValuationHomePage'),
  getGirdListNew: post<unknown, object>('/valuation/valuationResult/customValuationProjectApp'),
}
