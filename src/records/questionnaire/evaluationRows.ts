/*
 * Turns the questions of an evaluation and their answers into the rows that are sent.
 * `evaluationAnswers` sorts the questions by kind and hands inputs to `inputRow` and choices to
 * `choiceRow`; what was taken up but left blank goes to `pickedRow`. Cards keep a list of rows
 * each, apart from the rest. The questions are only read, so ticks and texts have to be final
 * before the call.
 */
import type { Id } from '../codes'
import { asksText, isAnswered } from './question'
import { UNANSWERED } from './savedAnswers'
import {
  byKind,
  isInput,
  type EvaluationForm,
  type QuestionGroup,
  type ValuationQuestion,
} from './valuationQuestions'
import type { QuestionAnswer } from './valuationTemplate'

/** What each row says of the evaluation that it belongs to. */
export interface RowOwner {
  workOrderId: string | null
  groupId: string | null
  custId: string | null
}

/** An answer as it is sent. The back end wants every field: what there is not is null. */
export interface EvaluationRow extends RowOwner {
  id: Id | null
  templateId: Id
  questionInfoId: Id
  questionDetailId: Id
  answerId: Id
  answerValue: string | null
  answerScore: number | ''
  answerValueTitle?: string | null
}

export interface EvaluationAnswers {
  custResult: EvaluationRow[]
  /** The rows of each card. */
  custCardResult: EvaluationRow[][]
}

/** The options as the template has them, in the order in which they were ticked. */
export const chosenAnswers = ({ detail, chosen }: ValuationQuestion): QuestionAnswer[] =>
  chosen.flatMap((id) => detail.answerList?.find((answer) => String(answer.id) === id) ?? [])

/** A score that is missing counts nothing. */
export const scoreOf = (answers: QuestionAnswer[]) =>
  answers.reduce((sum, { score }) => sum + (Number(score) || 0), 0)

export const joined = (values: unknown[]) => values.join(',')

/**
 * Null marks an answer that has no stored row to replace.
 */
const rowId = ({ savedId }: ValuationQuestion) => savedId ?? null

function inputRow(question: ValuationQuestion, owner: RowOwner): EvaluationRow {
  const { id, templateId, questionInfoId } = question.detail
  // Only a text never entered becomes null; one that was cleared stays an empty string.
  const answer = question.text ?? null
  return {
    id: rowId(question),
    templateId,
    questionInfoId,
    questionDetailId: id,
    answerId: '',
    answerValue: answer,
    answerScore: '',
    answerValueTitle: answer,
    ...owner,
  }
}

/** Taken up and not answered. */
function pickedRow(question: ValuationQuestion, owner: RowOwner): EvaluationRow {
  // The title is dropped, not set to null. On loading, `restore` sees the marker in `answerValue`,
  // ticks the question and stops before it reads an answer.
  const { answerValueTitle: _, ...row } = inputRow(question, owner)
  return { ...row, answerId: UNANSWERED, answerValue: UNANSWERED }
}

/**
 * A choice without an answer gives no row, whereas a blank input still gives one.
 */
function choiceRow(question: ValuationQuestion, owner: RowOwner): EvaluationRow[] {
  const answers = chosenAnswers(question)
  const [first] = answers
  if (!first) return []
  const { templateId, questionInfoId, questionDetailId } = first
  const row = { id: rowId(question), templateId, questionInfoId, questionDetailId, ...owner }
  const answerScore = scoreOf(answers)
  // With 7 ticked before 5 and scores of 3 and 2, the ids are sent as "7,5" and the score as 5.
  if (question.control === 'many') {
    const ids = joined(answers.map(({ id }) => id))
    const answerValueTitle = joined(answers.map(({ answerContent }) => answerContent))
    return [{ ...row, answerId: ids, answerValue: ids, answerScore, answerValueTitle }]
  }
  // Options are built from the same answer list and keep its ids unconverted, so the strict
  // comparison finds one.
  const option = question.options.find(({ id }) => id === first.id)!
  const inputValue = (asksText(question, option) && option.text) || ''
  // `restoreChoice` reads this JSON back, so both keys must keep their names.
  const answerValue = JSON.stringify({ radioId: first.id, inputValue })
  return [{ ...row, answerId: first.id, answerValue, answerScore, answerValueTitle: first.answerContent }]
}

/** The answers of an evaluation as they are sent. */
export function evaluationAnswers(
  groups: QuestionGroup[],
  { picks }: EvaluationForm,
  owner: RowOwner,
): EvaluationAnswers {
  const rowOf = (question: ValuationQuestion) =>
    isInput(question) ? [inputRow(question, owner)] : choiceRow(question, owner)
  const { inputs, single, multiple, choosable } = byKind(groups)
  return {
    custResult: [
      ...[...inputs, ...single, ...multiple].flatMap(rowOf),
      ...choosable.flatMap((question) => {
        // Without tick boxes these questions are sent like those of plain groups, blank inputs
        // included.
        if (!picks || isAnswered(question)) return rowOf(question)
        return question.picked ? [pickedRow(question, owner)] : []
      }),
    ],
    custCardResult: groups.flatMap(({ cards }) =>
      cards.map(({ questions }) => questions.map((question) => inputRow(question, owner))),
    ),
  }
}
