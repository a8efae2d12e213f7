import type { Route } from '@/routes'
import { sameCode, type Code, type Id, type Labels } from '../codes'

/** One item by which a service is judged. */
export interface TaskFollowKpiResult {
  taskFollowKpiResultId: Id
  sort?: number
  kpiName: string
  /** The most points that it can get. */
  score: number
  kpiRequirement?: string
  kpiCriterion?: string
  checkType?: string
  /** The points given, as they were typed. */
  actualScore?: string | number
  remark?: string
}

/** A check of a colleague's service order, from its creation to the check-out. */
export interface TaskFollow {
  taskFollowId: Id
  taskId?: Id
  status: Code
  /** Only with a template there is something to score. */
  taskFollowKpiTempId?: Id
  achievementSubtype?: Code
  zoneId?: Id
  orderId?: Id
  custName?: string
  address?: string
  executorName?: string
  executorPhone?: string
  appointTime?: string
  createTime?: string
  score?: number
  temRemark?: string
  resultList?: TaskFollowKpiResult[]
  actualScore?: number | string
  targetScore?: number | string
  followResult?: string
  checkinTime?: string
  executorSign?: string
  followSign?: string
  /** The file group of its photos. */
  attachmentId?: Id
}

export const WAITING = '10'
export const SIGNED_IN = '20'
export const SCORED = '21'
export const CHECKED_OUT = '30'

export const FOLLOW_STATUSES: Labels = {
  [WAITING]: '待跟进',
  [SIGNED_IN]: '已签到',
  [SCORED]: '已提交',
  [CHECKED_OUT]: '已完成',
}

/** Which line's order is checked. */
export const FOLLOW_TYPES: Labels = { 3010: '辅具工单', 3020: '长护工单', 3030: '居家上门工单' }

/** A task leaves the choice of the line to its executor. */
export const ANY_TYPE = '3000'

const DEVICES = '3010'
export const workerOf = ({ achievementSubtype }: Pick<TaskFollow, 'achievementSubtype'>) =>
  sameCode(achievementSubtype, DEVICES) ? '适配师' : '护理员'

/** The mark has to be beaten, not reached; a template without one asks for any points. */
export const isPassed = ({ actualScore, targetScore = 0 }: TaskFollow) =>
  Number(actualScore) > Number(targetScore)

const FOLDER = '/pages/workBench/taskFollowUp'
export const SIGN_IN_PAGE: Route = `${FOLDER}/listDetail`
export const SCORE_PAGE: Route = `${FOLDER}/score`
export const EXECUTION_PAGE: Route = `${FOLDER}/follow`
export const DETAIL_PAGE: Route = `${FOLDER}/followDetail`

/** Where a follow-up goes on. */
export function nextPage({ status, taskFollowKpiTempId }: TaskFollow): Route {
  if (sameCode(status, SCORED)) return EXECUTION_PAGE
  if (sameCode(status, CHECKED_OUT)) return DETAIL_PAGE
  if (!taskFollowKpiTempId) return EXECUTION_PAGE
  return sameCode(status, WAITING) ? SIGN_IN_PAGE : SCORE_PAGE
}

/** The same from a task: there a follow-up that is over shows where it was carried out. */
export const pageOfTask = (follow: TaskFollow): Route =>
  follow.taskFollowKpiTempId && !sameCode(follow.status, SCORED) && !sameCode(follow.status, CHECKED_OUT)
    ? SIGN_IN_PAGE
    : EXECUTION_PAGE
