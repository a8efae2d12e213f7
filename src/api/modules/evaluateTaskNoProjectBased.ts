/*
 * Posts the same search text to two lists whose rows differ: `DoneTask` for finished tasks,
 * `PendingTask` for waiting ones.
 */
import { post } from '@/api/endpoint'
import type { DoneTask, PendingTask } from '@/records/evaluation/tasks'

interface TaskFilter {
  nameOrDocumentNum: string
}

/** Evaluation tasks without a project. */
export const evaluateTaskNoProjectBased = {
  getEvaluatedList: post<DoneTask[], TaskFilter>(
    '/valuation/valuationWorkOrder/nonProject/doneValuationList',
  ),
  getNotEvaluatedList: post<PendingTask[], TaskFilter>(
    '/valuation/valuationWorkOrder/nonProject/pendingValuationList',
  ),
}
