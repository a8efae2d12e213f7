import { post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { NamedDevice } from '@/records/leasing/customerRow'
import type { PeriodQuery } from '@/records/periodQuery'

interface Scope {
  zoneId: Id
  storeId: Id
  /** The general manager asks; otherwise a store manager. */
  zjlPage: boolean
}

/** Filters of the store managers' pages. */
interface StaffFilter {
  disabilityGrade?: Code
  aptamerUserName?: string
}

interface ServedFilter extends Partial<PeriodQuery> {
  disabilityGrade?: Code
  insuredType?: Code
  isContinuousCust?: unknown
  custOrAptamerName?: string
  disabilityGradeList?: Code[]
  curMonthAllocated?: unknown
  enjoyAstIdList?: Id[]
  purchasedAstIdList?: Id[]
  insuredTypeList?: Code[]
  intention?: Code
  customerStatus?: Code
}

/** A chart's months, in order. */
interface Trend {
  baseLineDtoList: { statisticalUnit: string; statisticalValue: number }[]
}

/** Lists and charts behind the figures of the leasing managers' boards. */
export const zjlDetails = {
  getAssistiveWithAuth: post<
    NamedDevice[],
    { roleKey: string; zoneId: Id; storeId: Id; astType: Code; purchaseType: Code }
  >('/assistive/assistive/getAssistiveWithAuth'),
  getLeaderHomeAbnormalCustNum: post<
    unknown,
    Scope & { disabilityGrade: Code; reportType: Code; custName?: string }
  >('/assistive/adapt/leaderHomeAbnormalCustNum'),
  getLeaderHomeContinuousCustNum: post<unknown, Scope & PeriodQuery & { astName: string } & StaffFilter>(
    '/assistive/adapt/leaderHomeContinuousCustNum',
  ),
  getLeaderHomeContinuousCustNumLine: post<Trend, Scope & { astName: string }>(
    '/assistive/adapt/leaderHomeContinuousCustNumLine',
  ),
  getLeaderHomeOneTimeCustNum: post<
    unknown,
    Scope & Partial<PeriodQuery> & { astName: string } & StaffFilter
  >('/assistive/adapt/leaderHomeOneTimeCustNum'),
  getLeaderHomeOneTimesCustNumLine: post<Trend, Scope & { astName: string }>(
    '/assistive/adapt/leaderHomeOneTimesCustNumLine',
  ),
  getLeaderHomeOverdueWarningCustNum: post<unknown, Scope & { disabilityGrade: Code; reportType: Code }>(
    '/assistive/adapt/leaderHomeOverdueWarningCustNum',
  ),
  getLeaderHomePageAddCustNum: post<unknown, Scope & PeriodQuery>(
    '/assistive/adapt/leaderHomePageAddCustNum',
  ),
  getLeaderHomePageAddCustNumLine: post<Trend, Scope>('/assistive/adapt/leaderHomePageAddCustNumLine'),
  getLeaderHomePageEffectiveCustNumLine: post<Trend, Scope & { astName?: string }>(
    '/assistive/adapt/leaderHomePageEffectiveCustNumLine',
  ),
  getLeaderHomePagePoints: post<unknown, Scope & PeriodQuery>('/assistive/adapt/leaderHomePagePoints'),
  getLeaderHomePagePointsLine: post<Trend, Scope>('/assistive/adapt/leaderHomePagePointsLine'),
  getLeaderHomePageServiceCust: post<unknown, Scope & ServedFilter>(
    '/assistive/adapt/leaderHomePageServiceCust',
  ),
  getLeaderHomePageStopCustNum: post<
    unknown,
    Scope & PeriodQuery & { disabilityGrade: Code; reportType: Code; custName?: string }
  >('/assistive/adapt/leaderHomePageStopCustNum'),
  getLeaderHomePageStopCustNumLine: post<Trend, Scope>('/assistive/adapt/leaderHomePageStopCustNumLine'),
  getSimpleList: post<unknown, object>('/assistive/assistive/get-simple-list'),
}
