import { post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Lists and charts behind the figures of the leasing managers' boards. Names ending in `Line` answer a chart's months. */
export const zjlDetails = {
  getAssistiveWithAuth: post<
    unknown,
    { roleKey: string; zoneId: Id; storeId: Id; astType: Code; purchaseType: Code }
  >('/assistive/assistive/getAssistiveWithAuth'),
  getLeaderHomeAbnormalCustNum: post<
    unknown,
    { zoneId: Id; storeId: Id; zjlPage: boolean; disabilityGrade: Code; reportType: Code; custName?: string }
  >('/assistive/adapt/leaderHomeAbnormalCustNum'),
  getLeaderHomeContinuousCustNum: post<
    unknown,
    {
      zoneId: Id
      storeId: Id
      zjlPage: boolean
      astName: string
      dateType: Code
      startTime: string
      endTime: string
      disabilityGrade?: Code
      aptamerUserName?: string
    }
  >('/assistive/adapt/leaderHomeContinuousCustNum'),
  getLeaderHomeContinuousCustNumLine: post<
    unknown,
    { zoneId: Id; storeId: Id; zjlPage: boolean; astName: string }
  >('/assistive/adapt/leaderHomeContinuousCustNumLine'),
  getLeaderHomeOneTimeCustNum: post<
    unknown,
    {
      zoneId: Id
      storeId: Id
      zjlPage: boolean
      astName: string
      dateType: Code
      startTime: string
      endTime: string
      disabilityGrade?: Code
      aptamerUserName?: string
    }
  >('/assistive/adapt/leaderHomeOneTimeCustNum'),
  getLeaderHomeOneTimesCustNumLine: post<
    unknown,
    { zoneId: Id; storeId: Id; zjlPage: boolean; astName: string }
  >('/assistive/adapt/leaderHomeOneTimesCustNumLine'),
  getLeaderHomeOverdueWarningCustNum: post<
    unknown,
    { zoneId: Id; storeId: Id; zjlPage: boolean; disabilityGrade: Code; reportType: Code }
  >('/assistive/adapt/leaderHomeOverdueWarningCustNum'),
  getLeaderHomePageAddCustNum: post<
    unknown,
    { zoneId: Id; storeId: Id; zjlPage: boolean; dateType: Code; startTime: string; endTime: string }
  >('/assistive/adapt/leaderHomePageAddCustNum'),
  getLeaderHomePageAddCustNumLine: post<unknown, { zoneId: Id; storeId: Id; zjlPage: boolean }>(
    '/assistive/adapt/leaderHomePageAddCustNumLine',
  ),
  getLeaderHomePageEffectiveCustNumLine: post<
    unknown,
    { zoneId: Id; storeId: Id; zjlPage: boolean; astName: string }
  >('/assistive/adapt/leaderHomePageEffectiveCustNumLine'),
  getLeaderHomePagePoints: post<
    unknown,
    { zoneId: Id; storeId: Id; zjlPage: boolean; dateType: Code; startTime: string; endTime: string }
  >('/assistive/adapt/leaderHomePagePoints'),
  getLeaderHomePagePointsLine: post<unknown, { zoneId: Id; storeId: Id; zjlPage: boolean }>(
    '/assistive/adapt/leaderHomePagePointsLine',
  ),
  getLeaderHomePageServiceCust: post<
    unknown,
    {
      zoneId: Id
      storeId: Id
      zjlPage: boolean
      dateType?: Code
      startTime?: string
      endTime?: string
      disabilityGrade?: Code
      insuredType?: Code
      isContinuousCust?: boolean
      custOrAptamerName?: string
      disabilityGradeList?: Code[]
      curMonthAllocated?: boolean
      enjoyAstIdList?: Id[]
      purchasedAstIdList?: Id[]
      insuredTypeList?: Code[]
      intention?: Code
      customerStatus?: Code
    }
  >('/assistive/adapt/leaderHomePageServiceCust'),
  getLeaderHomePageStopCustNum: post<
    unknown,
    {
      zoneId: Id
      storeId: Id
      zjlPage: boolean
      dateType: Code
      startTime: string
      endTime: string
      disabilityGrade: Code
      reportType: Code
      custName?: string
    }
  >('/assistive/adapt/leaderHomePageStopCustNum'),
  getLeaderHomePageStopCustNumLine: post<unknown, { zoneId: Id; storeId: Id; zjlPage: boolean }>(
    '/assistive/adapt/leaderHomePageStopCustNumLine',
  ),
  getSimpleList: post<unknown, object>('/assistive/assistive/get-simple-list'),
}
