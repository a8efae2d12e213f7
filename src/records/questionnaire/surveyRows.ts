/*
 * Converts the answers of a needs survey to rows and back, and finds the first reason why a survey
 * cannot be sent yet. `surveyRows` and `restoreSurvey` have to agree on `answerValue`: joined ids
 * for several choices, the bare id for a single one, the text itself for inputs. Restoring changes
 * the questions in place, and the checks then read the same fields.
 */
import type { Id } from '../codes'
import { chosenAnswers, joined, scoreOf } from './evaluationRows'
import { isAnswered, type Question, type QuestionsFault } from './question'
import { known, splitIds } from './savedAnswers'
import type { ValuationQuestion } from './valuationQuestions'
import type { ValuationResult } from './valuationTemplate'

/** An answer of a needs survey: the customer and the template travel once, beside the rows. */
export interface SurveyRow {
  templateId: Id
  questionInfoId: Id
  questionDetailId: Id
  answerId: Id
  answerValue: Id
  answerScore: number | ''
  answerValueTitle: string
}

function rowOf(question: ValuationQuestion, templateId: Id): SurveyRow[] {
  const { detail, control, text = '' } = question
  const place = { templateId, questionInfoId: detail.questionInfoId, questionDetailId: detail.id }
  const answers = chosenAnswers(question)
  const answerScore = scoreOf(answers)
  const answerValueTitle = joined(answers.map(({ answerContent }) => answerContent))
  // With nothing ticked this still gives a row, with empty ids and a score of 0.
  if (control === 'many') {
    const ids = joined(answers.map(({ id }) => id))
    return [{ ...place, answerId: ids, answerValue: ids, answerScore, answerValueTitle }]
  }
  if (control !== 'one')
    return [{ ...place, answerId: '', answerValue: text, answerScore: '', answerValueTitle: text }]
  // An unanswered single choice maps an empty list and so gives no row.
  return answers.map(({ id, questionInfoId, questionDetailId }) => ({
    templateId,
    questionInfoId,
    questionDetailId,
    answerId: id,
    answerValue: id,
    answerScore,
    answerValueTitle,
  }))
}

export const surveyRows = (questions: ValuationQuestion[], templateId: Id) =>
  questions.flatMap((question) => rowOf(question, templateId))

/** Fills new questions with the stored answers. */
export function restoreSurvey(questions: ValuationQuestion[], rows: ValuationResult[] = []) {
  for (const question of questions) {
    // The last row of a question wins, and ids are compared as text because they come as numbers
    // or strings.
    const row = rows.findLast(({ questionDetailId }) => String(questionDetailId) === String(question.id))
    // Without this check a missing value would turn into the text "undefined".
    const value = row?.answerValue === undefined ? undefined : String(row.answerValue)
    if (question.control === 'many') question.chosen = known(question, splitIds(value))
    else if (question.control === 'one') question.chosen = known(question, value ? [value] : [])
    else question.text = value
  }
}

/**
 * A 1 and ten more digits, eleven in all; spaces or dashes fail.
 */
const PHONE = /^1\d{10}$/

/**
 * Undefined for an empty list lets `??` go on to the next check.
 */
const fault = (text: string, hint: string, questions: Question[]): QuestionsFault | undefined =>
  questions.length ? { text, hint, questions } : undefined

/** Why a part of the needs survey cannot be sent: every question is asked for. */
export const surveyFault = (questions: Question[]) =>
  fault(
    '所有问题必填！',
    '还未填写',
    questions.filter((question) => question.control && !isAnswered(question)),
  ) ??
  fault(
    '请输入正确的电话号码！',
    '应为11位手机号',
    questions.filter(({ control, text }) => control === 'phone' && !PHONE.test(text ?? '')),
  )

/** Why the survey on chronic diseases cannot be sent. Its first four questions count, as far as there are so many. */
export function diseaseFault(questions: Question[]) {
  // One answer among these two is enough; if both are blank, both are marked.
  const diseases = questions.slice(0, 2)
  // The index counts within the slice: 0 is the third question, which is always needed, and 1 the
  // fourth, needed only as a multiple choice.
  const lacks = (question: Question, index: number) =>
    !isAnswered(question) && (index === 0 || question.control === 'many')
  return (
    fault('请输入慢性病情况！', '至少填写一项', diseases.some(isAnswered) ? [] : diseases) ??
    fault('请检查信息是否填写完整！', '还未填写', questions.slice(2, 4).filter(lacks))
  )
}
