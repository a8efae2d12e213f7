/*
 * Posts to the same address as `getGirdList` of `evaluateGrid`, but with a typed query and answer.
 */
import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { EvaluationGridPage } from '@/records/evaluation/grid'

/**
 * Every id must be present, with null for one that is not set.
 */
interface GridQuery {
  workOrderId: Id | null
  custId: Id | null
  groupId: Id | null
  templateId: Id | null
  isDone: false
}

/** Evaluation results without a project. */
export const evaluateGridNoProjectBased = {
  getGirdList: post<EvaluationGridPage, GridQuery>('/valuation/valuationResult/customValuationHomePage'),
}
