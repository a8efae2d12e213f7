import { reactive } from 'vue'
import { part, usePanel } from '@/flows/usePanel'
import type { LeaderTaskStatistics } from '@/records/tasks/figures'
import type { ApiResult } from '@/utils/request'

/** How the tasks of a team or of one member stand; empty until it is known. */
export function useTeamFigures(request: () => Promise<ApiResult<LeaderTaskStatistics>>) {
  const figures = reactive<LeaderTaskStatistics>({})
  const panel = usePanel(figures, () => [
    part<LeaderTaskStatistics, LeaderTaskStatistics>(request(), (data) => data ?? {}),
  ])

  /** For another choice, whose figures the old ones would pass for. */
  function renew() {
    for (const name of Object.keys(figures)) delete figures[name as keyof LeaderTaskStatistics]
    return panel.load()
  }
  return { figures, panel, renew }
}
