import { ref } from 'vue'
import { api } from '@/api'
import { takeStep } from '@/flows/steps/takeStep'
import { useQuestionFaults } from '@/flows/useQuestionFaults'
import { useRecord } from '@/flows/useRecord'
import { useSubmitLock } from '@/flows/useSubmitLock'
import { usePage } from '@/platform/pages'
import { given } from '@/platform/query'
import { hasArrived, takeOverIds } from '@/records/questionnaire/arrivedAnswers'
import { answerMalnutrition } from '@/records/questionnaire/bodyMass'
import { boundFault, isInComa, leftOpen, missingAnswers } from '@/records/questionnaire/evaluationChecks'
import { evaluationAnswers } from '@/records/questionnaire/evaluationRows'
import type { Option } from '@/records/questionnaire/question'
import { restoreAnswers } from '@/records/questionnaire/savedAnswers'
import {
  evaluationGroups,
  type EvaluationForm,
  type QuestionGroup,
  type ValuationQuestion,
} from '@/records/questionnaire/valuationQuestions'
import type { AnsweredTemplate } from '@/records/questionnaire/valuationTemplate'
import { useCards } from './useCards'
import { withTemplate } from './withTemplate'

const COMA = '该老人确定已昏迷，是否结束后期评估，评定为完全失能？'

/** A questionnaire of an evaluation: its questions with the stored answers, and one submission of them all. */
export function useEvaluation(form: EvaluationForm) {
  const page = usePage()
  const { templateId = '' } = page.query
  const workOrderId = given(page.query.workOrderId)
  const owner = { workOrderId, groupId: given(page.query.groupId), custId: given(page.query.custId) }

  const groups = ref<QuestionGroup[]>([])
  const answers = () => evaluationAnswers(groups.value, form, owner)
  const content = () => JSON.stringify(answers())
  let stored = content()
  page.onLeave('答案', () => content() !== stored)

  const getTemplate = () => api.disabilityEvaluation.getTemplate({ templateId, workOrderId })
  const { record, failed, load } = useRecord(() => withTemplate(getTemplate()), {
    loaded(saved) {
      const filled = evaluationGroups(saved.templateVo, form)
      restoreAnswers(filled, saved)
      stored = JSON.stringify(evaluationAnswers(filled, form, owner)) // before they are reactive: it reads every one
      groups.value = filled
    },
  })

  /** What the back end holds now; undefined when that cannot be learnt. */
  async function ask<Answer>(read: (saved: AnsweredTemplate) => Answer) {
    const { code, data } = await getTemplate()
    return code === 200 && data ? read(data) : undefined
  }

  const faults = useQuestionFaults()
  let tapped = false

  /** A text has been entered, or an option tapped. */
  function changed(question: ValuationQuestion, option?: Option) {
    faults.clear(question)
    if (form.steps && !option) answerMalnutrition(groups.value, question)
    if (question.control !== 'one' || !option || tapped || form.clears !== 'later') return
    tapped = true
    for (const group of groups.value) for (const one of group.questions) one.clears = true
  }

  /** So many open questions the user has agreed to. */
  let agreed = 0

  async function mayBeSent() {
    const wrong = boundFault(groups.value)
    if (wrong) return faults.tell(wrong)
    const endsHere = isInComa(groups.value)
    if (endsHere && !(await page.ask({ message: COMA, confirm: '确认', cancel: '取消' }))) return
    const missing = missingAnswers(groups.value, form)
    if (missing) return faults.tell(missing)
    const open = leftOpen(groups.value, form)
    if (endsHere || !open || open.questions.length <= agreed) return true
    const message = `${open.text}，仍要提交？`
    if (!(await page.ask({ message, confirm: '提交', cancel: '继续填写', warn: true })))
      return faults.tell(open)
    agreed = open.questions.length
    return true
  }

  /** Whether these answers are stored. What is stored instead of them is replaced by the next try. */
  function areStored(saved: AnsweredTemplate) {
    const arrived = hasArrived(answers(), saved)
    if (!arrived) takeOverIds(groups.value, saved)
    return arrived
  }
  const { busy, run } = useSubmitLock()
  const submit = () =>
    run(async () => {
      if (!record.value || !(await mayBeSent())) return
      const outcome = await takeStep({
        about: `evaluation/${workOrderId}/answers/${templateId}`,
        maskText: '加载中',
        send: () => api.disabilityEvaluation.submit(answers()),
        holds: () => ask(areStored),
        text: '提交成功',
        done: () => page.back(),
      })
      return outcome === 'done'
    })

  const cards = useCards(ask, (change) => {
    const wasStored = content() === stored
    change()
    if (wasStored) stored = content()
  })
  return { template: record, failed, load, groups, changed, faults, busy, submit, ...cards }
}

export type Evaluation = ReturnType<typeof useEvaluation>
