import type { World } from '../core.ts'

/** The evaluation of one person: who does it, and how far it is. */
export interface EvaluationOrder {
  workOrderId: string
  custId: string
  /** The group of evaluators; every answer names it. */
  groupId: string
  /** Missing outside projects. */
  projectId?: string
  /** The questionnaires to fill, in the order of their tiles; `templates.ts` has them. */
  templateIds: string[]
  /** The `uid` of who carries it out. */
  valuerId: string
  /** Missing until the evaluator has signed in; empty without a position. */
  signInAddress?: string
  /** Missing until the evaluation is complete: from then on no answer changes. */
  completeTime?: string
}

/** What all evaluators pass on to each other: `world.use(evaluationBook)`. */
export const evaluationBook = (_world: World) => {
  const orders = new Map<string, EvaluationOrder>()
  return {
    orders,
    orderOf: (workOrderId: unknown) => orders.get(String(workOrderId)),
  }
}
