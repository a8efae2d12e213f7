import { api } from '@/api'
import type { Id } from '@/records/codes'
import { contentOf } from '@/records/questionnaire/arrivedAnswers'
import { surveyRows } from '@/records/questionnaire/surveyRows'
import type { ValuationQuestion } from '@/records/questionnaire/valuationQuestions'

/** Stores the answers to a template of the needs survey for a customer. */
export function surveySubmission(templateId: Id, custId: Id, questions: ValuationQuestion[]) {
  const custResult = () => surveyRows(questions, templateId)
  return {
    about: `needsSurvey/${custId}/${templateId}`,
    send: () =>
      api.questionnaireSurvey.submitInvestigateResult({ templateId, custId, custResult: custResult() }),
    async holds() {
      const { code, data } = await api.questionnaireSurvey.templateQuestionDetail({ templateId, custId })
      return code === 200 ? contentOf(custResult()) === contentOf(data?.singleVoList ?? []) : undefined
    },
  }
}
