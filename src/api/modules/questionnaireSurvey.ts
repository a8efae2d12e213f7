import { post } from '@/api/endpoint'

/** Survey of a customer's needs. */
export const questionnaireSurvey = {
  findCustSurveyQuestionnaire: post('/valuation/valuationTemplate/findCustSurveyQuestionnaire'),
  findSubTemplate: post<unknown, object>('/valuation/valuationTemplate/findSubTemplate'),
  submitInvestigateResult: post<unknown, object>('/valuation/valuationResult/submitInvestigateResult'),
  templateQuestionDetail: post<unknown, object>('/valuation/valuationResult/templateQuestionDetail'),
}
