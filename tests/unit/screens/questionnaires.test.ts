/** Questionnaires of evaluations, and the needs survey. */
import { openScreens, type Ask } from './phone'

const PROJECT = '/valuation/valuationCustomer/app/listProjectCustomer'
const OTHER = '/valuation/valuationWorkOrder/nonProject/pendingValuationList'

interface Person {
  name: string
  workOrderId: string
  id?: string
  custId?: string
}

/** Of somebody who has been signed in at, and is not done. */
const evaluator = (list: string, person: string, templateId: string) => ({
  as: 13,
  async query(ask: Ask) {
    const answer = await ask<{ rows?: Person[]; data?: Person[] }>(list, { projectId: '6001', type: '1' })
    const row = (answer.rows ?? answer.data!).find(({ name }) => name === person)!
    return { templateId, workOrderId: row.workOrderId, custId: row.custId ?? row.id, groupId: '610' }
  },
})

openScreens({
  '/pages/evaluate/evaluateTaskProjectBased/evaluateExecuteProjectBased/disabilityEvaluation': evaluator(
    PROJECT,
    '章美华',
    '6105',
  ),
  '/pages/evaluate/evaluateTaskProjectBased/evaluateExecuteProjectBased/disabilityEvaluationClassA':
    evaluator(PROJECT, '陶永根', '6102'),
  '/pages/evaluate/evaluateTaskNoProjectBased/evaluateExecuteNoProjectBased/disabilityEvaluation': evaluator(
    OTHER,
    '盛国民',
    '6101',
  ),
  '/pages/evaluate/evaluateTaskNoProjectBased/evaluateExecuteNoProjectBased/disabilityEvaluationClassA':
    evaluator(OTHER, '倪月芳', '6102'),

  '/pages/questionnaireSurvey/index': { as: 1, query: { custId: '30001' } },
  '/pages/questionnaireSurvey/chronicDisease': { as: 1, query: { id: '6209', custId: '30001' } },
})
