import { post, type Paged } from '@/api/endpoint'
import type { CrmScoreEntry } from '@/records/crm/crmScore'

/** CRM: points. */
export const crmScoreBalace = {
  getPointsDetailList: post<
    { total?: number; balanceList?: CrmScoreEntry[] },
    Paged<{ startTime: string | null; endTime: string | null; typeList?: string[] }>
  >('/crm/crmScoreBalance/appListByQuery'),
  getPointsStatistics: post<{ total?: number }>('/crm/crmScoreBalance/statisticsByQuery'),
}
