import { post } from '@/api/endpoint'

/** Evaluation results without a project. */
export const evaluateGridNoProjectBased = {
  getGirdList: post<unknown, object>('/valuation/valuationResult/customValuationHomePage'),
}
