import type { Id } from '../codes'

/** What a question is answered by. */
export type Control = 'text' | 'lines' | 'number' | 'phone' | 'day' | 'moment' | 'one' | 'many'

export interface Option {
  id: Id
  label: string
  /** A text of its own is asked for: once it is chosen, or always. */
  asks?: 'chosen' | 'always'
  text?: string
}

/**
 * A question of any questionnaire with its answer. The back end's templates become questions by `evaluationGroups`,
 * `surveyQuestions` and `crmQuestions`, others by `inputQuestion`. A page keeps them reactive, and `<QuestionField>` shows
 * one and takes its answer.
 */
export interface Question {
  id: Id
  title: string
  /** None: the question only shows. */
  control?: Control
  options: Option[]

  remark?: string
  tip?: string
  unit?: string
  imageUrl?: string
  /** The picture belongs to the title: it comes before the remark, and shows also while the question is left out. */
  pictured?: boolean
  placeholder?: string
  maxLength?: number
  /** Where the choice of a moment begins; now without it. */
  start?: Date
  /** Has a red star. */
  marked?: boolean
  required?: boolean
  /** Text that is entered has to look like this. */
  rule?: { pattern: RegExp; message: string }
  /** Shown in grey: its text is not for the user to change. */
  locked?: boolean
  /** A tap on the chosen option takes the answer back. */
  clears?: boolean
  /** Of a question that can be left out: whether the user has taken it up. */
  picked?: boolean

  /** Missing until something has been entered. */
  text?: string
  /** Ids of options, as text: the back end gives them as numbers or text. In the order in which they were ticked. */
  chosen: string[]
}

/** Why answers are not sent yet: the notice, and what stands in short below each question that it is about. */
export interface QuestionsFault {
  text: string
  hint: string
  questions: Question[]
}

/** A question for a text, as a page puts it together by itself. */
export const inputQuestion = (question: Pick<Question, 'id' | 'title'> & Partial<Question>): Question => ({
  control: 'text',
  options: [],
  chosen: [],
  ...question,
})

export const isChoice = ({ control }: Question) => control === 'one' || control === 'many'

/** A question that can be left out asks for nothing until it is taken up. */
export const isOpen = ({ picked }: Question) => picked !== false

export const isAnswered = (question: Question) =>
  isChoice(question) ? question.chosen.length > 0 : Boolean(question.text?.trim())

/** Only what the user can answer may be asked for. */
export const isMissing = (question: Question) =>
  Boolean(question.required && question.control && !question.locked) && !isAnswered(question)

export const isChosen = (question: Question, option: Option) => question.chosen.includes(String(option.id))

export const chosenOptions = ({ chosen, options }: Question) =>
  chosen.flatMap((id) => options.find((option) => String(option.id) === id) ?? [])

export const asksText = (question: Question, option: Option) =>
  option.asks === 'always' || (option.asks === 'chosen' && isChosen(question, option))

function answerBy(question: Question, chosen: string[]) {
  question.chosen = chosen
  for (const option of question.options) if (option.asks === 'chosen') option.text = ''
}

/** A tap on an option. */
export function tapOption(question: Question, option: Option) {
  const id = String(option.id)
  const others = question.chosen.filter((one) => one !== id)
  const was = others.length < question.chosen.length
  if (question.control === 'many') question.chosen = was ? others : [...others, id]
  else if (!was) answerBy(question, [id])
  else if (question.clears) answerBy(question, [])
}

/** Takes up a question that can be left out, or leaves it out with its answer. */
export function pick(question: Question, picked: boolean) {
  question.picked = picked
  if (picked) return
  question.text = undefined
  answerBy(question, [])
}

/** What is wrong with an answer, for forms that say so below each question. */
export function faultOf(question: Question): string | undefined {
  if (isMissing(question)) return '必填项'
  const { rule, text } = question
  return rule && text && !rule.pattern.test(text) ? rule.message : undefined
}
