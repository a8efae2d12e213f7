import type { Id } from '@/records/codes'

/** Follow-ups of a team, or of one of its members. */
export interface CrmTeamStatistics {
  phoneFollowNum: number
  homeFollowNum: number
}

export interface CrmTeamMemberStatistics extends CrmTeamStatistics {
  employeeId: Id
  employeeName: string
}
