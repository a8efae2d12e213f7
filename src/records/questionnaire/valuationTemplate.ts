import type { Code, Id } from '../codes'

/** A questionnaire of evaluations and needs surveys, as the back end writes it. */
export interface ValuationTemplate {
  id: Id
  templateName: string
  questionInfoList: QuestionInfo[]
}

/** A group of questions. */
export interface QuestionInfo {
  id: Id
  title?: string
  /** 1 plain, 2 special: its title shows. */
  type: Code
  /** Of a special group: empty or 0 for questions that can be left out, 1 for cards that repeat. */
  repeatable?: Code
  /** In a group of cards the pattern of each card. */
  questionDetailList: QuestionDetail[]
}

export interface QuestionDetail {
  id: Id
  templateId: Id
  questionInfoId: Id
  title: string
  remark?: string
  tip?: string
  unit?: string
  imageUrl?: string
  /** "3" input, "7-1" single choice, "7-2" multiple choice. */
  answerType: string
  /** Of an input: "3-1" text, "3-2" number, "3-3" date, "3-4" phone number. */
  answerSubType?: string
  /** 0: none given. */
  answerLengthLimit?: Code
  isRequired?: Code
  /** 1: can be left out. */
  isChoose?: Code
  onlyShow?: unknown
  /** "1" to "4": the step of a class A evaluation in which it is asked. */
  questionType?: string
  answerList?: QuestionAnswer[]
}

/** An option of a choice. */
export interface QuestionAnswer {
  id: Id
  templateId: Id
  questionInfoId: Id
  questionDetailId: Id
  answerContent: string
  score?: Code
  /** 1: asks for a text once it is chosen. */
  type?: Code
}

/** A stored answer. */
export interface ValuationResult {
  id?: Id
  questionInfoId?: Id
  questionDetailId?: Id
  answerValue?: string
  answerValueTitle?: string
  cardGroupId?: Id
}

/** A template with what has been answered before. */
export interface AnsweredTemplate {
  templateVo: ValuationTemplate
  singleVoList?: ValuationResult[]
  multipleVoList?: { questionInfoId: Id; cardGroupVoList?: { resultVoList?: ValuationResult[] }[] }[]
}

/** The groups of a template. The back end leaves out what is empty: a group without questions has no list of them. */
export const groupsIn = ({ questionInfoList }: Partial<ValuationTemplate>): QuestionInfo[] =>
  (questionInfoList ?? []).map(({ questionDetailList = [], ...info }) => ({ ...info, questionDetailList }))
