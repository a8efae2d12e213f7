import { sameCode } from '../codes'
import { asksText, chosenOptions, isMissing, type QuestionsFault } from './question'
import {
  byKind,
  type Card,
  type EvaluationForm,
  type QuestionGroup,
  type ValuationQuestion,
} from './valuationQuestions'

const STEP_CODES = ['1', '2', '3', '4']

/** A group shows whole in every step that one of its questions names. */
export const isInStep = ({ info }: QuestionGroup, step: number) =>
  info.questionDetailList.some(({ questionType }) => questionType === STEP_CODES[step - 1])

/** What no step shows cannot be answered. */
const shownGroups = (groups: QuestionGroup[], { steps }: EvaluationForm) =>
  steps ? groups.filter((group) => STEP_CODES.some((_, index) => isInStep(group, index + 1))) : groups

const titled = (groups: QuestionGroup[], title: string) =>
  groups.flatMap(({ questions }) => questions).filter((question) => question.title === title)

const BOUNDS = [
  { title: '身高', min: 40, max: 250 },
  { title: '体重', min: 1, max: 250 },
]

/** Heights and weights that no person has. */
export function boundFault(groups: QuestionGroup[]): QuestionsFault | undefined {
  for (const { title, min, max } of BOUNDS) {
    const questions = titled(groups, title).filter(
      ({ text }) => text?.trim() && (Number(text) < min || Number(text) > max),
    )
    if (questions.length) {
      const hint = `需在${min}-${max}之间`
      return { text: title + hint, hint, questions }
    }
  }
}

/** The evaluator has to confirm it: the person then counts as wholly disabled. */
export const isInComa = (groups: QuestionGroup[]) =>
  titled(groups, '昏迷').some((question) => chosenOptions(question).some(({ label }) => label === '有'))

function lacksText(question: ValuationQuestion) {
  const [option] = chosenOptions(question)
  const answer = question.detail.answerList?.find(({ id }) => id === option?.id)
  return Boolean(option && sameCode(answer?.type, 1) && asksText(question, option) && !option.text?.trim())
}

/** What forms take that require no choices, though most of them have a star: the grade comes of what is answered. */
export function leftOpen(all: QuestionGroup[], form: EvaluationForm): QuestionsFault | undefined {
  const questions = shownGroups(all, form).flatMap((group) => group.questions.filter(isMissing))
  if (form.picks || !questions.length) return undefined
  return { text: `还有${questions.length}道带*的题没有回答`, hint: '还未回答', questions }
}

const isEmptyCard = ({ questions }: Card) => questions.some(isMissing)

/** The first kind of answers that is missing, as the user is told: choices after inputs, and the cards last. */
export function missingAnswers(all: QuestionGroup[], form: EvaluationForm): QuestionsFault | undefined {
  const { picks } = form
  const groups = shownGroups(all, form)
  const { inputs, single, multiple, choosable } = byKind(groups)
  const required = (questions: ValuationQuestion[]) => (picks ? questions.filter(isMissing) : [])
  const left = (control: string) => required(choosable.filter((question) => question.control === control))
  const name = (questions: ValuationQuestion[], end: string, start = '') => {
    const titles = [...new Set(questions.map(({ title }) => title))].join(',')
    return { text: `${start}${titles}${end}`, hint: end.replace(/^的/, ''), questions }
  }

  const cards = groups.filter((group) => group.cards.some(isEmptyCard))
  const faults = [
    name(inputs.filter(isMissing), '还未填写'),
    name(single.filter(lacksText), '的输入框还未填写'),
    name(required(multiple), '还未选择', '多选框：'),
    name([...required(single), ...left('one')], '还未选择', '单选框：'),
    name(left('many'), '还未选择', '多选框：'),
    {
      text: `${cards.at(-1)?.info.title ?? ''}还未填写`,
      hint: '还未填写',
      questions: cards.flatMap((group) =>
        group.cards.flatMap(({ questions }) => questions.filter(isMissing)),
      ),
    },
  ]
  return faults.find(({ questions }) => questions.length)
}
