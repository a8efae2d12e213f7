import type { Code, Id } from '../codes'

/** A step of an evaluation. */
export interface EvaluationTile {
  /** Also tells what the tile does: see the titles below. */
  templateName: string
  templateId?: Id
  groupId?: Id
  parentTemplateType?: Code
  isCompleted?: boolean | Code
  /** 1: counts as done for the signatures. */
  isPrint?: Code
}

/** How far the evaluation of a work order is. */
export interface EvaluationGridPage {
  workOrderId: Id
  custName: string
  custPhone?: string
  custDocument?: string
  serviceCommunityName?: string
  /** Missing until the evaluator has signed in; then also an empty text. */
  signInAddress?: string
  customHomePageDtoList?: EvaluationTile[]
}

export const SIGN_IN = '签到'
export const SIGNATURES = '信息提供者签字'
export const BASICS = '评估信息及评估对象基本信息'
export const PHOTOS = '上传照片'

export const isSignedIn = (grid?: EvaluationGridPage) => grid?.signInAddress != null

export const isDone = ({ isCompleted }: EvaluationTile) => Number(isCompleted) === 1
/** Not the same as "not done": some steps do not tell. */
export const isOpen = ({ isCompleted }: EvaluationTile) => Number(isCompleted) === 0
export const isPrinted = ({ isPrint }: EvaluationTile) => Number(isPrint) === 1

/** The basics have a form of their own unless the template is one of type 20, which the service writes as a number. */
export const isClassA = ({ templateName, parentTemplateType }: EvaluationTile) =>
  templateName === BASICS && parentTemplateType !== 20

/** The same step in a grid that has been loaded again. */
export const sameTile = (one: EvaluationTile) => (other: EvaluationTile) =>
  one.templateName === other.templateName && one.templateId === other.templateId
