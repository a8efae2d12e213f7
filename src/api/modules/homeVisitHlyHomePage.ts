import { get, part, post, type Paged } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { PeriodQuery } from '@/records/periodQuery'

interface DayQuery {
  projectId: Id
  careOrderType: Code
  appointStartTime: string
  appointEndTime: string
}

/** Home, projects and orders of the home-visit nurses and trainers. */
export const homeVisitHlyHomePage = {
  appListByQuery: post<unknown, DayQuery>('/projectcareorder/order/appListByQuery', { timeout: 15000 }),
  checkPosition: post<unknown, object>('/projectcareorder/order/checkPosition'),
  detailById: get.path(
    (careOrderId) => `/projectcareorder/order/detailById?careOrderId=${part(careOrderId)}`,
  ),
  getAppRecommendations: post<unknown, DayQuery & { isRecommend: Code }>(
    '/projectcareorder/order/appRecommendations',
    { timeout: 30000 },
  ),
  getCustInfo: post<unknown, { careCustId: Id }>('/projectcareorder/customer/getCustInfo'),
  getHomePageData: post<unknown, { type: Code; projectId: Id }>(
    '/projectcareorder/careAppDataBoard/getHomePageData',
  ),
  getNewMessages: post<unknown, { projectId: Id; reciverId: Id; typeList: Code[] }>(
    '/system/sysMessage/getProjectNewMessage',
  ),
  getPointCount: post<number, PeriodQuery & { projectId: Id }>(
    '/projectcareorder/careAppDataBoard/getPointCount',
  ),
  getPointDetails: post<unknown, Paged<PeriodQuery & { projectId: Id }>>(
    '/projectcareorder/careAppDataBoard/getPointDetails',
  ),
  getProjectListInProgress: get.path(
    ({ status, careOrderType }: { status: Code; careOrderType: Code }) =>
      `/projectcareorder/project/listHaveCustProjectsByUserIdAndStatus?status=${part(status)}&careOrderType=${part(careOrderType)}`,
  ),
  projectList: post<unknown, object>('/projectcareorder/project/listByUserId'),
  saveLifeInfo: post<unknown, object>('/projectcareorder/order/saveLifeInfo'),
  uploadFile: post<unknown, object>('/projectcareorder/projectFile/uploadFile'),
}
