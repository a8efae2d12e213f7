/*
 * Turns short descriptions into full questionnaire templates. The question helpers return
 * functions that wait for their ids; a group collects such functions, and template calls them once
 * it knows their positions. Ids are built from the parent's id, so they stay the same as long as
 * nothing is moved.
 */
import type {
  QuestionDetail,
  QuestionInfo,
  ValuationTemplate,
} from '../../../src/records/questionnaire/valuationTemplate.ts'

/** Questionnaires in short: a template is a name and groups, a group some questions. */
type Write<Record> = (ids: { templateId: number; questionInfoId: number; id: number }) => Record
type Written = Write<QuestionDetail>
type More = Partial<QuestionDetail>

const INPUTS = { text: '3-1', number: '3-2', day: '3-3', phone: '3-4' }

export const input =
  (title: string, kind: keyof typeof INPUTS = 'text', more: More = {}): Written =>
  (ids) => ({ ...ids, title, answerType: '3', answerSubType: INPUTS[kind], answerLengthLimit: 0, ...more })

const choice =
  (answerType: string) =>
  /** Options with their scores; one that ends in "…" asks for a text. */
  (title: string, options: Record<string, number> | string, more: More = {}): Written =>
  (ids) => {
    // A plain text of options gives each the score 0; a table brings its own scores.
    const scores =
      typeof options === 'string'
        ? options.split(' ').map((name) => [name, 0] as const)
        : Object.entries(options)
    // In question 6103101 the second option, 需部分帮助, gets id 610310102 and score 5. A 101st option
    // would take the id of the next question's first.
    const answerList = scores.map(([name, score], index) => ({
      ...{ templateId: ids.templateId, questionInfoId: ids.questionInfoId, questionDetailId: ids.id },
      id: ids.id * 100 + index + 1,
      answerContent: name.replace('…', ''),
      score,
      type: name.endsWith('…') ? 1 : 0,
    }))
    return { ...ids, title, answerType, answerList, ...more }
  }

export const one = choice('7-1')
export const many = choice('7-2')

type Group = { title?: string; questions: Written[] } & Pick<QuestionInfo, 'type' | 'repeatable'>

export const plain = (...questions: Written[]): Group => ({ type: 1, questions })
/**
 * Shares type 2 with cards; only repeatable tells the two kinds apart.
 */
export const choosable = (title: string, ...questions: Written[]): Group => ({
  type: 2,
  repeatable: '',
  title,
  questions,
})
export const cards = (title: string, ...questions: Written[]): Group => ({
  type: 2,
  repeatable: 1,
  title,
  questions,
})

/** The same step for several questions of an evaluation in four steps. */
export const inStep = (questionType: string, ...questions: Written[]): Written[] =>
  questions.map((write) => (ids) => ({ ...write(ids), questionType }))

export function template(id: string, templateName: string, ...groups: Group[]): ValuationTemplate {
  const templateId = Number(id)
  const questionInfoList = groups.map(({ questions, ...group }, at) => {
    // The first group of 6103 is 61031 and its first question 6103101. An eleventh group would
    // collide with the first group of 6104.
    const questionInfoId = templateId * 10 + at + 1
    return {
      id: questionInfoId,
      ...group,
      questionDetailList: questions.map((write, index) =>
        write({ templateId, questionInfoId, id: questionInfoId * 100 + index + 1 }),
      ),
      questionCardList: [{ questionDetailList: [] }],
    }
  })
  return { id: templateId, templateName, questionInfoList }
}
