import type {
  QuestionDetail,
  QuestionInfo,
  ValuationTemplate,
} from '../../src/records/questionnaire/valuationTemplate.ts'

/** An answer as it is sent; JSON text would hide that a field is missing, so a row is read field by field. */
export type SentRow = Record<string, unknown>

const FIELDS = ['templateId', 'questionInfoId', 'questionDetailId', 'answerId', 'answerValue', 'answerScore']

const same = (a: unknown, b: unknown) => String(a) === String(b)

export function questionOf({ questionInfoList }: ValuationTemplate, row: SentRow) {
  const info = questionInfoList.find(({ id }) => same(id, row.questionInfoId))
  const detail = info?.questionDetailList.find(({ id }) => same(id, row.questionDetailId))
  return info && detail ? { info, detail } : undefined
}

/** Whether a row says of its options what the template says. */
function fitsOptions({ answerList = [], answerType }: QuestionDetail, row: SentRow) {
  const ids = String(row.answerId).split(',').filter(Boolean)
  const chosen = ids.flatMap((id) => answerList.find((answer) => same(answer.id, id)) ?? [])
  return (
    chosen.length === ids.length &&
    (answerType === '7-2' || ids.length === 1) &&
    row.answerScore === chosen.reduce((sum, { score }) => sum + Number(score), 0) &&
    row.answerValueTitle === chosen.map(({ answerContent }) => answerContent).join(',')
  )
}

const isPicked = (row: SentRow) => row.answerValue === '-1'

/** The answer's own text: a single choice of an evaluation also tells what was written beside the option. */
function fitsValue({ answerType }: QuestionDetail, { answerId, answerValue }: SentRow, isSurvey: boolean) {
  if (answerType === '7-2' || isSurvey) return same(answerValue, answerId)
  return String(answerValue).startsWith(`{"radioId":${JSON.stringify(answerId)},"inputValue":"`)
}

/** Why a row is no answer to its template. */
export function rowFault(
  template: ValuationTemplate,
  row: SentRow,
  fields: string[] = [],
): string | undefined {
  const missing = [...FIELDS, ...fields, ...(isPicked(row) ? [] : ['answerValueTitle'])].find(
    (field) => !(field in row),
  )
  if (missing) return `答案缺少字段：${missing}`
  const question = questionOf(template, row)
  if (!question || !same(row.templateId, template.id)) return '答案与问卷不符，请重新进入'
  const { detail } = question
  if (isPicked(row)) return detail.isChoose === 1 ? undefined : `${detail.title}：不能留空`
  if (detail.answerType === '3')
    return row.answerId === '' && row.answerScore === '' ? undefined : `${detail.title}：答案格式不符`
  const fits = fitsOptions(detail, row) && fitsValue(detail, row, !fields.length)
  return fits ? undefined : `${detail.title}：选项与问卷不符`
}

const isAsked = ({ answerType, isRequired, onlyShow }: QuestionDetail) =>
  answerType === '3' && isRequired === 1 && !onlyShow

/** The title of an input that is asked for and empty. */
export const emptyInput = ({ questionDetailList }: QuestionInfo, rows: SentRow[]) =>
  questionDetailList
    .filter(isAsked)
    .find(({ id }) => !rows.some((row) => same(row.questionDetailId, id) && row.answerValue))?.title
