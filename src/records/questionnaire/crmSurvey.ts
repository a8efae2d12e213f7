import { sameCode, type Code, type Id } from '../codes'
import { isChosen, type Control, type Question } from './question'

/** A survey of a CRM customer: the template with the customer's answers in it. */
export interface CrmSurveyTemplate {
  templateId?: Id
  templateName?: string
  questionList?: CrmSurveyQuestion[]
}

export interface CrmSurveyQuestion {
  questionId: Id
  title: string
  /** "10" single choice, "20" multiple choice, "30" text. */
  answerType: Code
  /** What a text is: see `INPUTS`. */
  inputType?: Code
  /** 1 asks for an answer; all but 0 have a star. */
  isRequired?: Code
  /** Options; a text stands in the first one. */
  answerList?: CrmSurveyAnswer[]
}

export interface CrmSurveyAnswer {
  answerId?: Id
  content?: string
  isChecked?: Code
  /** 1: a text can be added to the option. */
  hasInputField?: Code
  checkedContent?: string
}

type Input = { control: Control; rule?: Question['rule'] }

const INPUTS: Record<string, Input> = {
  10: { control: 'lines' },
  30: { control: 'number' },
  40: { control: 'text', rule: { pattern: /^[A-Za-z]+$/, message: '请输入正确的字母' } },
  50: { control: 'phone', rule: { pattern: /^1[3-9]\d{9}$/, message: '请输入正确的手机号' } },
  60: { control: 'text', rule: { pattern: /^(\d{15}|\d{17}[\dXx])$/, message: '请输入正确的身份证号' } },
  70: { control: 'moment' },
}

function inputOf({ answerType, inputType }: CrmSurveyQuestion): Partial<Input> {
  if (sameCode(answerType, 10)) return { control: 'one' }
  if (sameCode(answerType, 20)) return { control: 'many' }
  if (!sameCode(answerType, 30) || !inputType) return {}
  return INPUTS[inputType] ?? { control: 'text' }
}

const isChecked = ({ isChecked }: CrmSurveyAnswer) => Boolean(Number(isChecked ?? 0))

function toQuestion(question: CrmSurveyQuestion): Question {
  const { questionId, title, isRequired, answerList = [] } = question
  const input = inputOf(question)
  const checked = answerList.filter(isChecked).map(({ answerId }) => String(answerId))
  const isChoice = input.control === 'one' || input.control === 'many'
  return {
    id: questionId,
    title,
    ...input,
    placeholder: `请输入${title}`,
    marked: isRequired !== 0,
    required: isRequired === 1,
    options: isChoice ? answerList.map(toOption) : [],
    chosen: input.control === 'one' ? checked.slice(0, 1) : checked,
    text: isChoice ? undefined : answerList[0]?.content,
  }
}

const toOption = ({ answerId, content = '', hasInputField, checkedContent }: CrmSurveyAnswer) => ({
  id: answerId ?? '',
  label: content,
  asks: sameCode(hasInputField, 1) ? ('always' as const) : undefined,
  text: checkedContent,
})

/** The questions of a CRM survey with the answers that the customer has given. */
export const crmQuestions = ({ questionList = [] }: CrmSurveyTemplate): Question[] =>
  questionList.map(toQuestion)

function answered(record: CrmSurveyQuestion, question: Question): CrmSurveyQuestion {
  const { answerList = [] } = record
  if (sameCode(record.answerType, 30)) {
    const [first, ...rest] = answerList
    return { ...record, answerList: [{ ...first, content: question.text ?? '' }, ...rest] }
  }
  return {
    ...record,
    answerList: answerList.map((answer, index) => {
      const option = question.options[index]
      if (!option) return answer
      return { ...answer, isChecked: isChosen(question, option) ? 1 : 0, checkedContent: option.text }
    }),
  }
}

/** The record that the survey came in, with the answers of `crmQuestions` written into it. */
export const answeredSurvey = <Survey extends CrmSurveyTemplate>(
  survey: Survey,
  questions: Question[],
): Survey => ({
  ...survey,
  questionList: survey.questionList?.map((record, index) => answered(record, questions[index]!)),
})
