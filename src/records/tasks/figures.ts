import type { Id } from '../codes'

/** Points earned, those lost without a sign, and what remains. */
export interface TaskPoints {
  totalPoints?: number
  rewardPoints?: number
  penaltyPoints?: number
}

export interface TaskCounts {
  toCompletedCount?: number
  toApprovalCount?: number
  rejectedCount?: number
}

/** How the tasks of a leader's staff stand. */
export interface LeaderTaskStatistics extends TaskPoints {
  todoCount?: number
  doneCount?: number
  overTimeCount?: number
  closeCount?: number
}

export interface MemberTaskStatistics extends LeaderTaskStatistics {
  employeeId: Id
  employeeName?: string
}
