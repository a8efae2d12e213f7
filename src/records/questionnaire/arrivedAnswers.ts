import type { EvaluationAnswers } from './evaluationRows'
import { savedCards, savedRows } from './savedAnswers'
import type { QuestionGroup } from './valuationQuestions'
import type { AnsweredTemplate, ValuationResult } from './valuationTemplate'

type Row = { questionDetailId?: unknown; answerValue?: unknown }

/** Which questions are answered, and how: the last row of each counts, and an empty one need not be stored. */
export function contentOf(rows: Row[]) {
  const answers = new Map(
    rows.map(({ questionDetailId, answerValue }) => [String(questionDetailId), String(answerValue ?? '')]),
  )
  return JSON.stringify([...answers].filter(([, answer]) => answer).sort())
}
const NOTHING = contentOf([])

/** Whether the back end holds these answers and no others. That it holds none proves nothing where none were sent. */
export function hasArrived({ custResult, custCardResult }: EvaluationAnswers, stored: AnsweredTemplate) {
  const sent = contentOf(custResult)
  if (sent === NOTHING && !custCardResult.length) return undefined
  const cards = (stored.multipleVoList ?? [])
    .flatMap(({ cardGroupVoList }) => cardGroupVoList ?? [])
    .map(({ resultVoList }) => contentOf(resultVoList ?? []))
  return (
    sent === contentOf(stored.singleVoList ?? []) &&
    custCardResult.map(contentOf).sort().join() === cards.sort().join()
  )
}

/**
 * Earlier answers may have arrived unheard: what is sent next replaces them instead of standing beside them. The answers
 * on the page stay as they are.
 */
export function takeOverIds(groups: QuestionGroup[], stored: AnsweredTemplate) {
  const rows = savedRows(stored)
  for (const group of groups) {
    for (const question of group.questions) question.savedId = rows.get(String(question.id))?.id
    const cards = savedCards(stored, group)
    const isOf = (id: unknown) => (rows: ValuationResult[]) =>
      rows.some(({ cardGroupId }) => cardGroupId === id)
    const taken = group.cards.map(
      ({ cardGroupId }) => cardGroupId !== undefined && cards.find(isOf(cardGroupId)),
    )
    const free = cards.filter((card) => !taken.includes(card))
    group.cards.forEach((card, index) => {
      const saved = taken[index] || free.shift()
      card.cardGroupId = saved?.find(({ cardGroupId }) => cardGroupId !== undefined)?.cardGroupId
      for (const question of card.questions)
        question.savedId = saved?.find(
          ({ questionDetailId }) => String(questionDetailId) === String(question.id),
        )?.id
    })
  }
}
