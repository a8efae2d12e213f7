import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { EvaluationAnswers } from '@/records/questionnaire/evaluationRows'
import type { AnsweredTemplate } from '@/records/questionnaire/valuationTemplate'

/** A long questionnaire takes a while to arrive on a slow line. */
export const LONG_TEMPLATE = { timeout: 20_000 }

/** Evaluation by questionnaire. */
export const disabilityEvaluation = {
  deleteCard: post<unknown, Id[]>('/valuation/valuationResult/deleteResultByCardGroupId'),
  getTemplate: post<AnsweredTemplate, { templateId: Id; workOrderId: Id | null }>(
    '/valuation/valuationResult/templateQuestionDetail',
    LONG_TEMPLATE,
  ),
  submit: post<unknown, EvaluationAnswers>('/valuation/valuationResult/submitCustomResult'),
}
