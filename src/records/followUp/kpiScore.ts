import type { TaskFollowKpiResult } from './taskFollow'

/** Why an item's points do not do. Not every item names the most that it can get. */
export function scoreFault({
  kpiName = '',
  score,
  actualScore,
}: Omit<TaskFollowKpiResult, 'score'> & { score?: number | null }): string | undefined {
  const typed = String(actualScore ?? '').trim()
  const points = Number(typed)
  if (!typed) return `请为${kpiName}打分`
  const isTooMuch = score != null && points > Number(score)
  if (!(points >= 0) || isTooMuch) return `${kpiName}的分数必须是0-${score ?? ''}之间的数字`
  return Number.isInteger(points) ? undefined : `${kpiName}的分数必须是整数`
}

const pointsOf = ({ actualScore }: TaskFollowKpiResult) => {
  const typed = String(actualScore ?? '').trim()
  return typed && Number(typed)
}

/** What was typed, in the way in which the back end may give it back: as numbers, and without empty remarks. */
export const enteredIn = (items?: TaskFollowKpiResult[]) => ({
  scores: items?.map(pointsOf),
  remarks: items?.map(({ remark }) => remark ?? ''),
})
