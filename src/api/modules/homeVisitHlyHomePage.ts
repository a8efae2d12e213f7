import { get, part, post, type Paged } from '@/api/endpoint'
import type { SysMessage } from '@/records/care/nurseHome'
import type { CareProject, ProjectBoard, ProjectPoints } from '@/records/care/project'
import type { ProjectCustomer } from '@/records/care/projectCustomer'
import type { PROJECT, ProjectCareOrder, ProjectDay } from '@/records/care/projectOrder'
import type { Code, Id } from '@/records/codes'
import type { PeriodQuery } from '@/records/periodQuery'

interface DayQuery {
  projectId: Id
  careOrderType: Code
  appointStartTime: string
  appointEndTime: string
}

/** Asks the back end to accept a position, or a photo of the door plate, for signing a project's order in. */
export interface ProjectSignIn {
  careOrderId: Id
  /** The status to reach. */
  careOrderStatus: typeof PROJECT.signedIn
  signInAddr: string
  /** Longitude and latitude (GCJ-02) joined by a comma; empty without a fix. */
  signInLnglat?: string
  /** The photo as a data URL, in place of a position. */
  signInPng?: string
  implStatus?: 1
  positioningSign?: false
}

export interface ProjectSignOut {
  careOrderId: Id
  careOrderStatus: typeof PROJECT.signedOut
  signOutAddr: string
  signOutLnglat?: string
  signOutPng?: string
  /** 1 when the map service has found the position. */
  isMap?: 0 | 1
}

/** Home, projects and orders of the home-visit nurses and trainers. */
export const homeVisitHlyHomePage = {
  appListByQuery: post<ProjectDay, DayQuery>('/projectcareorder/order/appListByQuery', { timeout: 15000 }),
  checkPosition: post<unknown, ProjectSignIn | ProjectSignOut>('/projectcareorder/order/checkPosition'),
  /** Parts that are still empty may be missing: `loadOrder` fills them in. */
  detailById: get.path<Partial<ProjectCareOrder> & Pick<ProjectCareOrder, 'order'>>(
    (careOrderId) => `/projectcareorder/order/detailById?careOrderId=${part(careOrderId)}`,
  ),
  getAppRecommendations: post<Partial<ProjectDay>, DayQuery & { isRecommend: 1 }>(
    '/projectcareorder/order/appRecommendations',
    { timeout: 30000 },
  ),
  getCustInfo: post<ProjectCustomer, { careCustId: Id }>('/projectcareorder/customer/getCustInfo'),
  getHomePageData: post<ProjectBoard, { type: Code; projectId: Id }>(
    '/projectcareorder/careAppDataBoard/getHomePageData',
  ),
  getNewMessages: post<SysMessage[], { projectId: Id; reciverId: Id; typeList: Code[] }>(
    '/system/sysMessage/getProjectNewMessage',
  ),
  getPointCount: post<number, PeriodQuery & { projectId: Id }>(
    '/projectcareorder/careAppDataBoard/getPointCount',
  ),
  getPointDetails: post<ProjectPoints[], Paged<PeriodQuery & { projectId: Id }>>(
    '/projectcareorder/careAppDataBoard/getPointDetails',
  ),
  getProjectListInProgress: get.path<CareProject[], [{ status: Code; careOrderType: Code }]>(
    ({ status, careOrderType }) =>
      `/projectcareorder/project/listHaveCustProjectsByUserIdAndStatus?status=${part(status)}&careOrderType=${part(careOrderType)}`,
  ),
  projectList: post<unknown, object>('/projectcareorder/project/listByUserId'),
  saveLifeInfo: post<unknown, object>('/projectcareorder/order/saveLifeInfo'),
  uploadFile: post<unknown, object>('/projectcareorder/projectFile/uploadFile'),
}
