import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { SurveyRow } from '@/records/questionnaire/surveyRows'
import type { AnsweredTemplate, ValuationTemplate } from '@/records/questionnaire/valuationTemplate'
import { LONG_TEMPLATE } from './disabilityEvaluation'

/** Survey of a customer's needs. */
export const questionnaireSurvey = {
  findCustSurveyQuestionnaire: post<{ subTemplateList?: Pick<ValuationTemplate, 'id' | 'templateName'>[] }>(
    '/valuation/valuationTemplate/findCustSurveyQuestionnaire',
  ),
  findSubTemplate: post<ValuationTemplate, { id: Id; withQuestion: true; withAnswer: true }>(
    '/valuation/valuationTemplate/findSubTemplate',
    LONG_TEMPLATE,
  ),
  submitInvestigateResult: post<unknown, { templateId: Id; custId: Id; custResult: SurveyRow[] }>(
    '/valuation/valuationResult/submitInvestigateResult',
  ),
  templateQuestionDetail: post<AnsweredTemplate, { templateId: Id; custId: Id }>(
    '/valuation/valuationResult/templateQuestionDetail',
    LONG_TEMPLATE,
  ),
}
