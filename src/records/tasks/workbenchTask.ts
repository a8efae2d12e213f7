import type { Route } from '@/routes'
import { labelOf, sameCode, type Code, type Id, type Labels } from '../codes'
import type { TaskFollow } from '../followUp/taskFollow'
import type { ApprovalLevel, ApproverEntry } from './approval'

/** A task that earns points: handed in for approval, or reached by work that the back end counts. */
export interface WorkbenchTask {
  taskId: Id
  taskType?: Code
  taskName?: string
  taskDescription?: string
  priority?: Code
  status?: Code
  startTime?: string
  endTime?: string
  executorId?: Id
  executorName?: string
  /** The same person, as the lists of a day name them. */
  submitPerson?: string
  /** When it was handed in; of a target task, when it earned its points. */
  submitTime?: string
  /** 1: its executor may close it. */
  closable?: Code
  closeReason?: string
  /** Who decides next. */
  approvalInfos?: Pick<ApproverEntry, 'approvalUserName'>[]
  approvalVoList?: ApprovalLevel[]
  ontimeRewardPoints?: number
  /** 10: what comes late still earns its points; otherwise it costs them. */
  overtimePointsType?: Code
  overtimePoints?: number
  unfinishedPenaltyPoints?: number
  /** What it has earned in the end, below 0 when it has cost points. */
  rewardPoints?: number
  attachmentRequired?: Code
  /** The file group of what is handed in. */
  attachmentId?: Id
  remark?: string | null
  achievementType?: Code
  achievementSubtype?: Code
  achievementCustType?: Code
  /** What is to be reached, and how much of it is. */
  achievementQuota?: number
  executeCount?: number
  /** How far the approval is, in words. */
  reviewStatus?: string
  /** The follow-ups that were made for it. */
  taskFollows?: TaskFollow[]
}

export const SUBMISSION = '10'
export const TARGET = '20'
export const TASK_TYPES: Labels = { [SUBMISSION]: '提交类任务', [TARGET]: '达标类任务' }

export const MISSED = '00'
export const CLOSED = '01'
export const OPEN = '10'
export const IN_APPROVAL = '30'
export const REJECTED = '31'
export const DONE = '40'

const SUBMISSION_STATUSES: Labels = {
  [MISSED]: '未完成',
  [OPEN]: '待执行',
  20: '已提交',
  [IN_APPROVAL]: '审核中',
  [REJECTED]: '审核驳回',
  [DONE]: '审核通过',
}
const TARGET_STATUSES: Labels = { [MISSED]: '未完成', [OPEN]: '进行中', [DONE]: '已完成' }

export const isTarget = ({ taskType }: WorkbenchTask) => sameCode(taskType, TARGET)
export const hasStatus = ({ status }: WorkbenchTask, ...statuses: string[]) =>
  statuses.includes(String(status))
export const statusLabel = (task: WorkbenchTask) =>
  labelOf(isTarget(task) ? TARGET_STATUSES : SUBMISSION_STATUSES, task.status)

/** The class of `src/style.css` in which a state shows. */
export const stateClass = ({ status }: WorkbenchTask) =>
  ({ [OPEN]: 'state-waiting', 20: 'state-underway', [IN_APPROVAL]: 'state-underway', [DONE]: 'state-done' })[
    String(status)
  ] ?? (sameCode(status, CLOSED) ? 'state-over' : 'state-refused')

export const detailPage = (task: WorkbenchTask): Route =>
  isTarget(task) ? '/pages/workBench/taskDetail/standard' : '/pages/workBench/taskDetail/index'

/** "+5", "-3" or "0". */
export const signed = (points = 0) => (points > 0 ? `+${points}` : String(points))
/** What a submission after the end earns or costs. */
export const overtimeText = ({ overtimePointsType, overtimePoints }: WorkbenchTask) =>
  `${sameCode(overtimePointsType, '10') ? '+' : '-'}${overtimePoints ?? ''}`
