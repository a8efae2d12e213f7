import { sameCode } from '../codes'
import type { Question } from './question'
import { isInput, newCard, type Card, type QuestionGroup, type ValuationQuestion } from './valuationQuestions'
import type { AnsweredTemplate, ValuationResult } from './valuationTemplate'

/** Stands for a question that was taken up and not answered. */
export const UNANSWERED = '-1'

export const splitIds = (text?: string) => (text ? text.split(',') : [])

/** The options among some ids: a template can have lost some since. */
export const known = ({ options }: Question, ids: string[]) =>
  ids.filter((id) => options.some((option) => sameCode(option.id, id)))

function readChoice(text?: string): { radioId?: unknown; inputValue?: string } {
  try {
    const value = JSON.parse(text ?? '')
    return typeof value === 'object' && value ? value : {}
  } catch {
    return {}
  }
}

function restoreChoice(question: Question, text?: string) {
  const { radioId, inputValue } = readChoice(text)
  question.chosen = known(question, [String(radioId)])
  const option = question.options.find(({ id }) => sameCode(id, radioId))
  if (option && inputValue) Object.assign(option, { asks: 'chosen', text: inputValue })
}

function restore(question: ValuationQuestion, { id, answerValue, answerValueTitle }: ValuationResult) {
  question.savedId = id
  if (question.picked !== undefined) question.picked = true
  if (answerValue === UNANSWERED) return
  if (isInput(question)) question.text = answerValueTitle
  else if (question.control === 'many') question.chosen = known(question, splitIds(answerValue))
  else restoreChoice(question, answerValue)
}

/** Rows by their questions; those written before rows named them, by their order. */
function restoreCard(card: Card, rows: ValuationResult[]) {
  const named = rows.some(({ questionDetailId }) => questionDetailId !== undefined)
  card.cardGroupId = rows.find(({ cardGroupId }) => cardGroupId !== undefined)?.cardGroupId
  card.questions.forEach((question, index) => {
    const row = named ? rows.findLast((one) => sameCode(one.questionDetailId, question.id)) : rows[index]
    if (!row) return
    question.savedId = row.id
    question.text = row.answerValueTitle
  })
}

/** The stored cards of a group, each with its rows. */
export const savedCards = ({ multipleVoList = [] }: AnsweredTemplate, { info }: QuestionGroup) =>
  multipleVoList
    .filter(({ questionInfoId }) => sameCode(questionInfoId, info.id))
    .flatMap(({ cardGroupVoList }) => cardGroupVoList ?? [])
    .map(({ resultVoList }) => resultVoList ?? [])

/** The stored row of each question; the last one counts. */
export const savedRows = ({ singleVoList = [] }: AnsweredTemplate) =>
  new Map(singleVoList.map((row) => [String(row.questionDetailId), row]))

/** Fills new questions with the stored answers. */
export function restoreAnswers(groups: QuestionGroup[], saved: AnsweredTemplate) {
  const rows = savedRows(saved)
  for (const group of groups) {
    for (const question of group.questions) {
      const row = rows.get(String(question.id))
      if (row) restore(question, row)
    }
    if (group.kind !== 'cards') continue
    group.cards = savedCards(saved, group).map((cardRows) => {
      const card = newCard(group)
      restoreCard(card, cardRows)
      return card
    })
  }
}
