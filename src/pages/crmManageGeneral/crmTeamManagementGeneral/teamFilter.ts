import type { Id } from '@/records/codes'

/** What narrows a team's figures and the list below them: the customers' type and the days, empty for all. */
export interface TeamFilter {
  type: Id
  startTime: string
  endTime: string
}

export const noFilter = (): TeamFilter => ({ type: '', startTime: '', endTime: '' })
