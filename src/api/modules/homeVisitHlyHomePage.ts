import { get, part, post } from '@/api/endpoint'
import type { Code } from '@/records/codes'

/** Home, projects and orders of the home-visit nurses and trainers. */
export const homeVisitHlyHomePage = {
  appListByQuery: post<unknown, object>('/projectcareorder/order/appListByQuery', { timeout: 15000 }),
  checkPosition: post<unknown, object>('/projectcareorder/order/checkPosition'),
  detailById: get.path(
    (careOrderId) => `/projectcareorder/order/detailById?careOrderId=${part(careOrderId)}`,
  ),
  getAppRecommendations: post<unknown, object>('/projectcareorder/order/appRecommendations', {
    timeout: 30000,
  }),
  getCustInfo: post<unknown, object>('/projectcareorder/customer/getCustInfo'),
  getHomePageData: post<unknown, object>('/projectcareorder/careAppDataBoard/getHomePageData'),
  getNewMessages: post<unknown, object>('/system/sysMessage/getProjectNewMessage'),
  getPointCount: post<unknown, object>('/projectcareorder/careAppDataBoard/getPointCount'),
  getPointDetails: post<unknown, object>('/projectcareorder/careAppDataBoard/getPointDetails'),
  getProjectListInProgress: get.path(
    ({ status, careOrderType }: { status: Code; careOrderType: Code }) =>
      `/projectcareorder/project/listHaveCustProjectsByUserIdAndStatus?status=${part(status)}&careOrderType=${part(careOrderType)}`,
  ),
  projectList: post<unknown, object>('/projectcareorder/project/listByUserId'),
  saveLifeInfo: post<unknown, object>('/projectcareorder/order/saveLifeInfo'),
  uploadFile: post<unknown, object>('/projectcareorder/projectFile/uploadFile'),
}
