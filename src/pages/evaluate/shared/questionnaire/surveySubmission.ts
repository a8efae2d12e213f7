import { api } from '@/api'
import type { Id } from '@/records/codes'
import { contentOf } from '@/records/questionnaire/arrivedAnswers'
import { surveyRows } from '@/records/questionnaire/surveyRows'
import type { ValuationQuestion } from '@/records/questionnaire/valuationQuestions'
import { askingFirst } from './unheard'

/** Stores the answers to a template of the needs survey for a customer. */
export function surveySubmission(templateId: Id, custId: Id, questions: ValuationQuestion[]) {
  const custResult = () => surveyRows(questions, templateId)
  return askingFirst({
    send: () =>
      api.questionnaireSurvey.submitInvestigateResult({ templateId, custId, custResult: custResult() }),
    ask: () => api.questionnaireSurvey.templateQuestionDetail({ templateId, custId }),
    isSent: (stored) => contentOf(custResult()) === contentOf(stored?.singleVoList ?? []),
  })
}
