import type {
  QuestionAnswer,
  QuestionDetail,
  QuestionInfo,
  ValuationTemplate,
} from '@/records/questionnaire/valuationTemplate'

type Answer = Partial<QuestionAnswer> & Pick<QuestionAnswer, 'id' | 'answerContent'>
type Detail = Partial<Omit<QuestionDetail, 'answerList'>> & {
  id: number
  title: string
  answerList?: Answer[]
}
type Info = Partial<Omit<QuestionInfo, 'questionDetailList'>> & { questionDetailList: Detail[] }

/** A template of groups, as the back end sends it; an input stands where nothing else is said. */
export const templateOf = (...groups: Info[]): ValuationTemplate => ({
  id: 9,
  templateName: '评估',
  questionInfoList: groups.map((info, index) => {
    const questionInfoId = index + 1
    const questionDetailList = info.questionDetailList.map((detail) => ({
      templateId: 9,
      questionInfoId,
      answerType: detail.answerList ? '7-1' : '3',
      answerSubType: detail.answerList ? undefined : '3-1',
      ...detail,
      answerList: detail.answerList?.map((answer) => ({
        templateId: 9,
        questionInfoId,
        questionDetailId: detail.id,
        ...answer,
      })),
    }))
    return { id: questionInfoId, type: 1, ...info, questionDetailList }
  }),
})

export const choosable = { type: 2, repeatable: '', title: '可选' }
export const cards = { type: '2', repeatable: 1, title: '用药' }
