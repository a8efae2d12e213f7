/*
 * Offers fixed questionnaires and keeps the filled-in ones in memory, apart from the templates.
 * Short rows are expanded once into full surveys with ids; a client fetches one, marks its answers
 * and sends the whole survey back. Later requests for the same customer get the stored copy, and
 * the blank template serves as long as there is none.
 */
import { fail, ok, type Area } from '../core.ts'
import { crmBooks } from './book.ts'

interface Question {
  questionId: string
  title: string
  answerType: string
  inputType: string
  isRequired: number
  /**
   * A choice is marked by isChecked being 1. A text question has a single entry, whose content
   * holds the text itself.
   */
  answerList: { answerId: string; content?: string; isChecked: number; hasInputField: number }[]
}
interface Survey {
  templateId: string
  templateName: string
  questionList: Question[]
}

/** What is asked, how it is answered ("10" one, "20" several, "30" a text), whether it must be. */
type Row = [title: string, answerType: string, isRequired: number, answers: string, inputType?: string]

/** An option that ends in "…" has a text of its own. */
const templates: [name: string, rows: Row[]][] = [
  [
    '养老需求调查',
    [
      ['老人目前的居住情况', '10', 1, '独居 与配偶同住 与子女同住 其他…'],
      ['希望得到哪些帮助', '20', 1, '上门照护 康复训练 辅具租赁 助餐 其他…'],
      ['每月可承担的费用（元）', '30', 0, '', '30'],
      ['家属联系电话', '30', 1, '', '50'],
      ['方便再次沟通的时间', '30', 0, '', '70'],
      ['其他想说的话', '30', 0, '', '10'],
    ],
  ],
  [
    '服务意向回访',
    [
      ['对介绍的服务是否感兴趣', '10', 1, '很感兴趣 再考虑 不需要'],
      ['主要顾虑', '20', 0, '价格 质量 家人意见 其他…'],
      ['称呼', '30', 0, '', '20'],
    ],
  ],
]

/**
 * Ids are built from positions: the second option of the first question in template 7201 is
 * "720112", its question "72011". Moving a row or an option therefore changes ids. An empty
 * answers text still splits into one empty entry, and that is the slot a text question is answered
 * in.
 */
const surveys: Survey[] = templates.map(([templateName, rows], index) => ({
  templateId: String(7201 + index),
  templateName,
  questionList: rows.map(([title, answerType, isRequired, answers, inputType = ''], at) => ({
    questionId: `${7201 + index}${at + 1}`,
    title,
    answerType,
    inputType,
    isRequired,
    answerList: answers.split(' ').map((text, number) => ({
      answerId: `${7201 + index}${at + 1}${number + 1}`,
      content: text.replace('…', ''),
      isChecked: 0,
      hasInputField: text.endsWith('…') ? 1 : 0,
    })),
  })),
}))

/**
 * A text counts once the first entry has content, a choice once at least one option is checked. An
 * empty answer list counts as unanswered.
 */
const isAnswered = ({ answerType, answerList }: Question) =>
  answerType === '30' ? Boolean(answerList[0]?.content) : answerList.some(({ isChecked }) => isChecked === 1)

/** Surveys of the first variant's customers: one set of answers for each template and customer. */
export const crmSurveys: Area = (world) => {
  const { customers } = world.use(crmBooks.crm)
  // Adding answers again for the same template and customer replaces the earlier set.
  const answers = new Map<string, Survey>()
  // Both ids become text here, so a numeric customer id from a body and the same id from a query
  // lead to one key.
  const keyOf = (templateId: unknown, custId: unknown) => `${templateId} ${custId}`
  // Lists carry only id and name; the questions come with the detail request.
  const named = ({ templateId, templateName }: Survey) => ({ templateId, templateName })

  return {
    'POST /crm/crmSurveyTemplate/listByQuery': () => ok(surveys.map(named)),
    'GET /crm/crmSurveyTemplate/listByCustId': ({ query }) =>
      ok(surveys.filter(({ templateId }) => answers.has(keyOf(templateId, query.custId))).map(named)),
    'GET /crm/crmSurvey/detailByTemplateIdAndCustId': ({ query }) => {
      const { templateId, custId } = query
      const survey = surveys.find((one) => one.templateId === templateId)
      if (!survey || !customers.has(custId ?? '')) return fail('问卷不存在')
      return ok(answers.get(keyOf(templateId, custId)) ?? survey)
    },
    'POST /crm/crmSurvey/add': ({ body }) => {
      // The customer's id goes into the key and is taken off, so that what is stored has the shape
      // of a template and can be returned in its place.
      const { custId, ...survey } = body as Survey & { custId?: string }
      const isKnown = surveys.some(({ templateId }) => templateId === survey.templateId)
      if (!customers.has(String(custId)) || !isKnown) return fail('问卷不存在')
      // Stops at the first required question left open and names it; nothing is stored in that
      // case.
      const missing = survey.questionList.find((one) => one.isRequired === 1 && !isAnswered(one))
      if (missing) return fail(`“${missing.title}”未填写`)
      answers.set(keyOf(survey.templateId, custId), survey)
      return ok()
    },
  }
}
