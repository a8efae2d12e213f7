import { ref } from 'vue'
import { api } from '@/api'
import { carryOut } from '@/flows/carryOut'
import { useQuestionFaults } from '@/flows/useQuestionFaults'
import { useRecord } from '@/flows/useRecord'
import { useSubmitLock } from '@/flows/useSubmitLock'
import { notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { given } from '@/platform/query'
import { hasArrived, takeOverIds } from '@/records/questionnaire/arrivedAnswers'
import { answerMalnutrition } from '@/records/questionnaire/bodyMass'
import { boundFault, isInComa, missingAnswers } from '@/records/questionnaire/evaluationChecks'
import { evaluationAnswers } from '@/records/questionnaire/evaluationRows'
import { isAnswered, type Option } from '@/records/questionnaire/question'
import { restoreAnswers } from '@/records/questionnaire/savedAnswers'
import {
  evaluationGroups,
  newCard,
  type Card,
  type EvaluationForm,
  type QuestionGroup,
  type ValuationQuestion,
} from '@/records/questionnaire/valuationQuestions'
import type { AnsweredTemplate } from '@/records/questionnaire/valuationTemplate'

const COMA = '该老人确定已昏迷，是否结束后期评估，评定为完全失能？'

/** A questionnaire of an evaluation: its questions with the stored answers, cards that come and go, and one submission. */
export function useEvaluation(form: EvaluationForm) {
  const page = usePage()
  const { templateId = '' } = page.query
  const workOrderId = given(page.query.workOrderId)
  const owner = { workOrderId, groupId: given(page.query.groupId), custId: given(page.query.custId) }

  const groups = ref<QuestionGroup[]>([])
  const answers = () => evaluationAnswers(groups.value, form, owner)
  const content = () => JSON.stringify(answers())
  let stored = content()

  const getTemplate = () => api.disabilityEvaluation.getTemplate({ templateId, workOrderId })
  const { record, failed, load } = useRecord(getTemplate, {
    loaded(saved) {
      const filled = evaluationGroups(saved.templateVo, form)
      restoreAnswers(filled, saved)
      groups.value = filled
      stored = content()
    },
  })
  page.onLeave(() => (content() === stored ? undefined : '答案还没有提交，离开会丢失'))

  /** What the back end holds now; undefined when that cannot be learnt. */
  const ask = async (test: (saved: AnsweredTemplate) => boolean) => {
    const { code, data } = await getTemplate()
    return code === 200 && data ? test(data) : undefined
  }

  async function removeCard(group: QuestionGroup, card: Card) {
    const { cardGroupId } = card
    const isEmpty = cardGroupId === undefined && !card.questions.some(isAnswered)
    const message = `确定删除这张“${group.info.title}”卡片？${cardGroupId === undefined ? '' : '删除后立即生效，不能恢复。'}`
    if (!isEmpty && !(await page.ask({ message, confirm: '删除', cancel: '取消', warn: true }))) return
    const wasStored = content() === stored
    if (cardGroupId !== undefined) {
      const isGone = ({ multipleVoList }: AnsweredTemplate) =>
        !JSON.stringify(multipleVoList ?? []).includes(JSON.stringify(cardGroupId))
      const outcome = await carryOut({
        maskText: '加载中',
        send: () => api.disabilityEvaluation.deleteCard([cardGroupId]),
        holds: () => ask(isGone),
      })
      if (outcome !== 'done') return
    }
    group.cards.splice(group.cards.indexOf(card), 1)
    if (wasStored) stored = content()
  }

  const faults = useQuestionFaults()
  let tapped = false

  /** A text has been entered, or an option tapped. */
  function changed(question: ValuationQuestion, option?: Option) {
    faults.clear(question)
    if (form.steps && !option) answerMalnutrition(groups.value, question)
    if (!option || tapped || form.clears !== 'later') return
    tapped = true
    for (const group of groups.value) for (const one of group.questions) one.clears = true
  }

  const { busy, run } = useSubmitLock()
  const submit = () =>
    run(async () => {
      if (!record.value) return
      const wrong = boundFault(groups.value)
      if (wrong) return faults.tell(wrong)
      if (isInComa(groups.value) && !(await page.ask({ message: COMA, confirm: '确定', cancel: '取消' })))
        return
      const missing = missingAnswers(groups.value, form)
      if (missing) return faults.tell(missing)
      const outcome = await carryOut({
        maskText: '加载中',
        send: () => api.disabilityEvaluation.submit(answers()),
        holds: () =>
          ask((saved) => {
            const arrived = hasArrived(answers(), saved)
            if (!arrived) takeOverIds(groups.value, saved)
            return arrived
          }),
        byAnyone: true, // answers of an earlier submission can look like these
      })
      if (outcome !== 'done') return
      void notice('提交成功').then(() => page.back())
      return true
    })

  return {
    template: record,
    failed,
    load,
    groups,
    addCard: (group: QuestionGroup) => void group.cards.push(newCard(group)),
    removeCard,
    changed,
    faults,
    busy,
    submit,
  }
}
