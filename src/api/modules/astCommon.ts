import { del, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** What the leasing boards and customer lists share: regions, customers, points, the ID-digit check. */
export const astCommon = {
  checkIsSelf: post<unknown, { loginRoleKey: string; roleKey: string }>('/assistive/adapt/checkIsSelf'),
  deletePhoto: del<unknown, { url: string }>('/assistive/adapt/delReportPhotoByUrl'),
  followUpSubmit: post<
    unknown,
    {
      cancel: Code
      cancelReason: string
      nextFollowUpTime: string
      nextFollowUpMark: string
      followUpMark: string
      custId: Id
      intention: Code
      followUpId: Id
      urls: string[]
    }
  >('/assistive/adapt/followUpAdd'),
  getCity: post<unknown, { loginRoleKey: string }>('/assistive/adapt/queryCityAuth'),
  getCityByParent: post<unknown, { parentId: Id; loginRoleKey: string }>(
    '/assistive/adapt/queryCityByParent',
  ),
  getGoToList: post<unknown, { roleKey: string; tmpZoneId: Id; zoneName: string; isSelf: boolean }>(
    '/assistive/adapt/queryCityInfoAll',
  ),
  getHaveDocument: post<unknown, { operIdentification: Id }>('/assistive/adapt/checkHaveDocument'),
  getIsDocument: post<unknown, { documentNum: string; operIdentification: Id }>(
    '/assistive/adapt/checkByDocument',
  ),
  getLeaderData: post<unknown, { loginRoleKey: string; roleKey: string; zoneId: Id; storeId?: Id }>(
    '/assistive/adapt/leaderHomePage',
  ),
  getList: post<
    unknown,
    {
      nameOrPhone: string
      customerStatus: Code
      intention: Code
      insuredType: Code
      disabilityGrade: Code
      surplusAmountMin: number | string
      surplusAmountMax: number | string
      disabilityGradeList: Code[]
      buyAstIdList: Id[]
      enableAstIdList: Id[]
      insuredTypeList: Code[]
      isConfig: boolean
      isSpecialReport: boolean
      isContinuousPurchase: boolean
      interruptionPurchasing: boolean
      astId: Id
      loginRoleKey: string
      pageNum: number
      pageSize: number
    }
  >('/assistive/adapt/listAllCustomer'),
  getPoint: post<
    unknown,
    { pageSize: number; pageNum: number; dateType: Code; startTime: string; endTime: string }
  >('/assistive/balance/getPoint'),
  getPointDetails: post<
    unknown,
    { pageSize: number; pageNum: number; dateType: Code; startTime: string; endTime: string }
  >('/assistive/balance/getPointDetails'),
  getUserInfo: post<unknown, { custId: Id }>('/assistive/adapt/custById'),
  getZoneDetail: post<unknown, { zoneId: Id; type: Code }>('/assistive/adapt/queryWeekDetailByCity'),
  listAllCustomerConditional: post('/assistive/adapt/listAllCustomerConditional'),
  listAllCustomerStatus: post('/assistive/adapt/listAllCustomerStatus'),
  searchCity: post<unknown, { type: Code; pZoneId: Id; cZoneId: Id; rZoneId: Id; loginRoleKey: string }>(
    '/assistive/adapt/queryDetailByCity',
  ),
  submit: post<unknown, { urls: string[]; reportType: Code; custId: Id; reportTime: string }>(
    '/assistive/adapt/reporting',
  ),
}
