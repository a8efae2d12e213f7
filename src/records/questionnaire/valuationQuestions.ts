import { sameCode, type Id } from '../codes'
import type { Control, Question } from './question'
import {
  groupsIn,
  type QuestionAnswer,
  type QuestionDetail,
  type QuestionInfo,
  type ValuationTemplate,
} from './valuationTemplate'

/** A question of a valuation template; its rows name what stands in the template. */
export interface ValuationQuestion extends Question {
  detail: QuestionDetail
  /** The stored row that the answer replaces. */
  savedId?: Id
}

/** One of the cards of a group that repeats. */
export interface Card {
  key: number
  /** Missing until the card has been stored. */
  cardGroupId?: Id
  questions: ValuationQuestion[]
}

export interface QuestionGroup {
  info: QuestionInfo
  /** Always asked; asked as far as the user takes them up; or a pattern of cards. */
  kind: 'plain' | 'choosable' | 'cards'
  /** None in a group of cards. */
  questions: ValuationQuestion[]
  cards: Card[]
}

const INPUTS: Record<string, Control> = { '3-1': 'text', '3-2': 'number', '3-3': 'day', '3-4': 'phone' }
const CHOICES: Record<string, Control> = { '7-1': 'one', '7-2': 'many' }

export const isInput = ({ detail }: ValuationQuestion) => sameCode(detail.answerType, 3)

function toOption({ id, answerContent = '', type }: QuestionAnswer, asks: boolean) {
  return { id, label: answerContent, asks: asks && sameCode(type, 1) ? ('chosen' as const) : undefined }
}

function toQuestion(detail: QuestionDetail, asks: boolean): ValuationQuestion {
  const { id, title = '', answerType, answerSubType, unit } = detail
  const control = sameCode(answerType, 3) ? INPUTS[answerSubType || '3-1'] : CHOICES[answerType]
  const options = (detail.answerList ?? []).map((answer) => toOption(answer, asks && control === 'one'))
  return { id, title, control, unit, options, chosen: [], detail }
}

/** What the pages of evaluations differ in. */
export interface EvaluationForm {
  /** Questions that can be left out have a tick box, pictures show, and choices can be required. */
  picks: boolean
  /** The questions are spread over four steps. */
  steps: boolean
  /** A second tap takes a single choice back: always, never, or not as the first tap after loading. */
  clears: 'always' | 'never' | 'later'
}

const kindOf = ({ type, repeatable }: QuestionInfo): QuestionGroup['kind'] | undefined => {
  if (sameCode(type, 1)) return 'plain'
  if (!Number(repeatable ?? 0)) return 'choosable'
  return sameCode(repeatable, 1) ? 'cards' : undefined
}

/** Most of those who are evaluated were born about then. */
const likelyBirthday = () => new Date(new Date().getFullYear() - 80, 0, 1)

function evaluationQuestion(detail: QuestionDetail, { picks, clears }: EvaluationForm): ValuationQuestion {
  const { remark, tip, imageUrl, answerLengthLimit, isRequired, onlyShow, isChoose } = detail
  const question = toQuestion(detail, true)
  return {
    ...question,
    remark,
    tip,
    imageUrl: picks ? imageUrl : undefined,
    placeholder: question.control === 'day' ? '请选择' : '请输入内容',
    maxLength: Number(answerLengthLimit) || 999,
    start: question.title.includes('出生') ? likelyBirthday() : undefined,
    marked: sameCode(isRequired, 1),
    required: sameCode(isRequired, 1),
    locked: isInput(question) && Boolean(onlyShow) && !sameCode(onlyShow, 0),
    clears: clears === 'always',
    picked: picks && sameCode(isChoose, 1) ? false : undefined,
  }
}

/** The groups of an evaluation in their order, without answers. */
export function evaluationGroups(template: ValuationTemplate, form: EvaluationForm): QuestionGroup[] {
  return groupsIn(template).flatMap((info) => {
    const kind = kindOf(info)
    if (!kind) return []
    const questions = info.questionDetailList.map((detail) => {
      const question = evaluationQuestion(detail, form)
      return kind === 'choosable' ? { ...question, pictured: true } : { ...question, picked: undefined }
    })
    return { info, kind, questions: kind === 'cards' ? [] : questions, cards: [] }
  })
}

/** The questions in the order in which they are checked and sent; those of plain groups go by their kind. */
export function byKind(groups: QuestionGroup[]) {
  const of = (kind: QuestionGroup['kind']) =>
    groups.filter((group) => group.kind === kind).flatMap(({ questions }) => questions)
  const plain = of('plain')
  return {
    inputs: plain.filter(isInput),
    single: plain.filter(({ control }) => control === 'one'),
    multiple: plain.filter(({ control }) => control === 'many'),
    choosable: of('choosable'),
  }
}

let lastCard = 0

/** Another card of its group. Cards have controls for texts and numbers alone. */
export function newCard({ info }: QuestionGroup): Card {
  const questions = info.questionDetailList.map((detail) => {
    const question = evaluationQuestion(detail, { picks: false, steps: false, clears: 'never' })
    const { control } = question
    return { ...question, control: isInput(question) && control !== 'day' ? control : undefined }
  })
  return { key: ++lastCard, questions }
}

/** All questions of a needs survey, one after another. */
export const surveyQuestions = (
  template: ValuationTemplate,
  { limits }: { limits: boolean },
): ValuationQuestion[] =>
  groupsIn(template).flatMap(({ questionDetailList }) =>
    questionDetailList.map((detail) => {
      const question = toQuestion(detail, false)
      return {
        ...question,
        tip: isInput(question) ? detail.tip : undefined,
        unit: question.control === 'phone' ? undefined : question.unit,
        placeholder: question.control === 'day' ? '请选择时间' : '请输入',
        maxLength: (limits && Number(detail.answerLengthLimit)) || undefined,
      }
    }),
  )
