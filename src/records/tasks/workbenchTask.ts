import type { Code, Id } from '../codes'
import type { TaskFollow } from '../followUp/taskFollow'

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
  ontimeRewardPoints?: number
  unfinishedPenaltyPoints?: number
  achievementType?: Code
  achievementSubtype?: Code
  /** What is to be reached, and how much of it is. */
  achievementQuota?: number
  executeCount?: number
  /** The follow-ups that were made for it. */
  taskFollows?: TaskFollow[]
}
