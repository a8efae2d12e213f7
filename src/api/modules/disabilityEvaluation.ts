import { post } from '@/api/endpoint'

/** Evaluation by questionnaire. */
export const disabilityEvaluation = {
  deleteCard: post<unknown, object>('/valuation/valuationResult/deleteResultByCardGroupId'),
  getTemplate: post<unknown, object>('/valuation/valuationResult/templateQuestionDetail'),
  submit: post<unknown, object>('/valuation/valuationResult/submitCustomResult'),
}
