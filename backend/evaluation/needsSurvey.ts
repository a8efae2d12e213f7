/*
 * Serves the survey of a customer's needs and stores it part by part under the customer's id. The
 * app reads the outline, fetches each part, and submits them one at a time. A part is stored only
 * when its rows fit the template, and the survey is registered once all needs parts have answers.
 */
import { surveys } from '../care/surveys.ts'
import { fail, ok, type Area } from '../core.ts'
import { evaluationAnswers } from './answers.ts'
import { questionOf, rowFault, type SentRow } from './rowFault.ts'
import { templateOf } from './templates/index.ts'
import { diseases, needs } from './templates/needs.ts'

/** What a customer needs, asked part by part after a service. */
export const needsSurvey: Area = (world) => {
  const answers = world.use(evaluationAnswers)
  const parts = [...needs, diseases]
  const outline = parts.map(({ id, templateName }) => ({ id, templateName }))

  return {
    'POST /valuation/valuationTemplate/findCustSurveyQuestionnaire': () =>
      ok({ id: 6200, templateName: '客户需求调研', subTemplateList: outline }),

    'POST /valuation/valuationTemplate/findSubTemplate': ({ body }) => {
      const template = templateOf((body as { id?: unknown }).id)
      return template ? ok(template) : fail('问卷不存在')
    },

    'POST /valuation/valuationResult/submitInvestigateResult': ({ body }) => {
      const {
        templateId,
        custId,
        custResult = [],
      } = body as {
        templateId?: unknown
        custId?: unknown
        custResult?: SentRow[]
      }
      const template = parts.find(({ id }) => String(id) === String(templateId))
      if (!template || !custId) return fail('缺少问卷或客户')
      for (const row of custResult) {
        const fault = rowFault(template, row)
        if (fault) return fail(fault)
      }
      const asked = template.questionInfoList.flatMap(({ questionDetailList }) => questionDetailList)
      // The rows have passed rowFault, so questionOf finds a question for each. The set holds the
      // template's own objects, which lets the next step compare by identity.
      const given = new Set(
        custResult.filter(({ answerValue }) => answerValue).map((row) => questionOf(template, row)!.detail),
      )
      const open = asked.find((question) => !given.has(question))
      // Only the diseases part may leave questions open.
      if (open && template !== diseases) return fail(`${open.title}还未填写`)
      answers.store(custId, template.id, custResult)
      // Order matters: the part just sent must be stored before this looks for all needs parts.
      // The diseases part is not waited for.
      if (needs.every(({ id }) => answers.find(custId, id))) world.use(surveys).add(String(custId))
      return ok()
    },
  }
}
