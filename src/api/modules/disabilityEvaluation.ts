import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { EvaluationAnswers } from '@/records/questionnaire/evaluationRows'
import type { AnsweredTemplate } from '@/records/questionnaire/valuationTemplate'

/** Evaluation by questionnaire. */
export const disabilityEvaluation = {
  deleteCard: post<unknown, Id[]>('/valuation/valuationResult/deleteResultByCardGroupId'),
  getTemplate: post<AnsweredTemplate, { templateId: Id; workOrderId: Id | null }>(
    '/valuation/valuationResult/templateQuestionDetail',
  ),
  submit: post<unknown, EvaluationAnswers>('/valuation/valuationResult/submitCustomResult'),
}
