import { api } from '@/api'
import type { Id } from '@/records/codes'
import type { Figures } from '@/records/figures'
import { periodQuery } from '@/records/periodQuery'
import type { ApiResult } from '@/utils/request'

/**
 * This month's counts of a store that a manager above it has picked, from the requests of the pages behind them: the
 * board's own answer counts the store's whole district.
 */
export async function monthOfStore(place: { zoneId: Id; storeId: Id }): Promise<ApiResult<Figures>> {
  const scope = { ...place, zjlPage: true }
  const all = { ...scope, disabilityGrade: '', reportType: '' }
  const answers = await Promise.all([
    api.zjlDetails.getLeaderHomePageAddCustNum({ ...scope, ...periodQuery('本月') }),
    api.zjlDetails.getLeaderHomePageStopCustNum({ ...all, ...periodQuery('本月') }),
    api.zjlDetails.getLeaderHomeAbnormalCustNum(all),
  ])
  const [added, stopped, away] = answers.map(({ data }) => (data ?? {}) as Figures)
  const refusal = answers.find(({ code }) => code !== 200)
  const { code, msg } = refusal ?? answers[0]
  return {
    code,
    msg,
    data: { addNum: added!.addServiceNum, stopNum: stopped!.stopCustNum, abnormalNum: away!.abnormalNum },
  }
}
