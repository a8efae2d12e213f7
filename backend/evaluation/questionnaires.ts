/*
 * Shows an evaluation's questionnaires together with the stored answers, and takes in new ones. A
 * submission passes three gates before anything is stored: the order must be open to the user, the
 * template must belong to the order, and each row must fit the template and the order. Answers are
 * kept under the work order, or under the customer for a survey, and storing replaces the earlier
 * set as a whole.
 */
import type {
  AnsweredTemplate,
  ValuationTemplate,
} from '../../src/records/questionnaire/valuationTemplate.ts'
import { fail, ok, type Area } from '../core.ts'
import type { SampleUser } from '../users.ts'
import { evaluationAnswers } from './answers.ts'
import { evaluationBook, type EvaluationOrder } from './book.ts'
import { emptyInput, questionOf, rowFault, type SentRow } from './rowFault.ts'
import { templateOf } from './templates/index.ts'

/**
 * Fields that an evaluation row needs besides the common ones. They must be present but may be
 * null, as the id of a new row is.
 */
const OWNER = ['id', 'workOrderId', 'groupId', 'custId']

/** The questionnaires of an evaluation: shown with what has been answered, and answered. */
export const questionnaires: Area = (world) => {
  const book = world.use(evaluationBook)
  const answers = world.use(evaluationAnswers)

  function refusal(order: EvaluationOrder | undefined, user: SampleUser): string | undefined {
    if (!order || !book.isOwn(order, user)) return '工单不存在或已移交'
    if (order.completeTime) return '评估已完成，不能修改答案'
    // Only undefined counts as not signed in.
    if (order.signInAddress === undefined) return '请先签到'
  }

  /** The name is known before anybody asks. */
  const nameRows = ({ questionInfoList }: ValuationTemplate, name?: string) =>
    questionInfoList
      .flatMap(({ questionDetailList }) => questionDetailList)
      .filter(({ onlyShow }) => onlyShow)
      .map(({ id }) => ({ id: null, questionDetailId: id, answerValue: name, answerValueTitle: name }))

  function answered(template: ValuationTemplate, owner: unknown, name?: string) {
    // Once something is stored, its rows are shown as they are; the prefilled name rows serve only
    // until then.
    const filled = answers.find(owner, template.id)
    const groups = template.questionInfoList.filter(({ repeatable }) => repeatable === 1)
    return {
      templateVo: template,
      singleVoList: filled?.rows ?? nameRows(template, name),
      multipleVoList: groups.map(({ id }) => ({
        questionInfoId: id,
        cardGroupVoList: (filled?.cards ?? [])
          .filter(({ rows }) => rows[0]?.questionInfoId === id)
          .map(({ rows }) => ({ resultVoList: rows })),
      })),
    } as AnsweredTemplate
  }

  // Gives the first fault found, or undefined when the submission can be stored. Later steps rely
  // on the first loop having matched each row to a question.
  function submissionFault(
    template: ValuationTemplate,
    order: EvaluationOrder,
    rows: SentRow[],
    cards: SentRow[][],
  ) {
    const { workOrderId, groupId, custId } = order
    for (const row of [...rows, ...cards.flat()]) {
      // Passing OWNER also makes rowFault expect the evaluation's form of a single choice, with
      // radioId and inputValue, instead of the survey's plain id.
      const fault = rowFault(template, row, OWNER)
      if (fault) return fault
      if (row.workOrderId !== workOrderId || row.groupId !== groupId || row.custId !== custId)
        return '答案不属于这个评估对象'
    }
    for (const info of template.questionInfoList.filter(({ type }) => type === 1)) {
      const title = emptyInput(info, rows)
      if (title) return `${title}还未填写`
    }
    // Each card is checked by itself, so an input filled in on one card does not make up for the
    // same input left empty on another.
    for (const card of cards) {
      const info = questionOf(template, card[0]!)!.info
      if (emptyInput(info, card)) return `${info.title}还未填写`
    }
  }

  return {
    'POST /valuation/valuationResult/templateQuestionDetail': ({ body, user }) => {
      const { templateId, workOrderId, custId } = body as Record<string, string | undefined>
      const template = templateOf(templateId)
      if (!template) return fail('问卷不存在')
      // Without a work order this is a survey, whose answers are stored under the customer's id.
      if (!workOrderId) return custId ? ok(answered(template, custId)) : fail('缺少客户')
      const order = book.orderOf(workOrderId)
      if (!order || !book.isOwn(order, user)) return fail('工单不存在或已移交')
      return ok(answered(template, workOrderId, book.personOf(order).name))
    },

    'POST /valuation/valuationResult/submitCustomResult': ({ body, user }) => {
      const { custResult = [], custCardResult = [] } = body as {
        custResult?: SentRow[]
        custCardResult?: SentRow[][]
      }
      // The first row, from the plain answers or else from the cards, decides order and template;
      // submissionFault then rejects rows that name others.
      const [first] = [...custResult, ...custCardResult.flat()]
      if (!first) return fail('还没有填写任何答案')
      const order = book.orderOf(first.workOrderId)
      const template = templateOf(first.templateId)
      const fault = refusal(order, user)
      if (fault) return fail(fault)
      // The order exists here because refusal has already turned away an undefined one.
      if (!template || !order!.templateIds.includes(String(template.id))) return fail('问卷不属于这个工单')
      const wrong = submissionFault(template, order!, custResult, custCardResult)
      if (wrong) return fail(wrong)
      answers.store(order!.workOrderId, template.id, custResult, custCardResult)
      return ok()
    },

    'POST /valuation/valuationResult/deleteResultByCardGroupId': ({ body }) => {
      for (const id of body as unknown[]) {
        // A card gets its id when it is stored, so one without an id has nothing to delete.
        if (!id) return fail('卡片还没有保存')
        answers.deleteCard(id)
      }
      return ok()
    },
  }
}
