import { post } from '@/api/endpoint'

/** CRM: points. */
export const crmScoreBalace = {
  getPointsDetailList: post<unknown, object>('/crm/crmScoreBalance/appListByQuery'),
  getPointsStatistics: post<unknown, object>('/crm/crmScoreBalance/statisticsByQuery'),
}
