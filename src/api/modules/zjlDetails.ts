/*
 * Typed calls for the lists and charts a manager opens from a board's figure. Most requests start
 * from `Scope` and add what their list can be filtered by: a period, a device name, a grade or a
 * report type. List answers are mostly `Drilled`, a figure that carries the nodes below it, so one
 * answer can feed a tree. Chart answers wrap their points in `Trend`, except
 * `getLeaderHomePagePointsLine`, which gives the bare array.
 */
import { post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { FigureNode, Figures } from '@/records/figures'
import type { NamedDevice } from '@/records/leasing/customerRow'
import type { PeriodQuery } from '@/records/periodQuery'
import type { TrendPoint } from '@/records/trend'

/** What a menu opens has neither zone nor store. */
interface Scope {
  /**
   * Optional along with `storeId`, so a request can start wide and be narrowed;
   * `getAssistiveWithAuth` does not build on this type and demands both ids.
   */
  zoneId?: Id
  /** Empty for a whole zone. */
  storeId?: Id
  /** The general manager asks; otherwise a store manager. */
  zjlPage: boolean
}

/** Filters of the store managers' pages. */
interface StaffFilter {
  /**
   * Optional for the continuous and one-time customers, which take this filter; the abnormal,
   * overdue and stopped lists declare a required `disabilityGrade` of their own.
   */
  disabilityGrade?: Code
  aptamerUserName?: string
}

/**
 * `Partial` makes the whole period optional, unlike the lists that demand a `PeriodQuery`. Joined
 * to `Scope` in `getLeaderHomePageServiceCust`, it leaves `zjlPage` as the one required field.
 */
interface ServedFilter extends Partial<PeriodQuery> {
  disabilityGrade?: Code
  insuredType?: Code
  isContinuousCust?: unknown
  custOrAptamerName?: string
  /**
   * Stands beside the single `disabilityGrade`, and the type lets both be set at once; the same
   * holds for `insuredTypeList` and `insuredType`.
   */
  disabilityGradeList?: Code[]
  curMonthAllocated?: unknown
  enjoyAstIdList?: Id[]
  purchasedAstIdList?: Id[]
  insuredTypeList?: Code[]
  /**
   * Has three states: a code, null, or left out. They are not the same in JSON, where a null is
   * written and an undefined key is dropped.
   */
  intention?: Code | null
  customerStatus?: Code | null
}

/** A chart's months, in order. */
interface Trend {
  /**
   * The points sit one level down, so a chart reads `data.baseLineDtoList` here but `data` itself
   * for the points line.
   */
  baseLineDtoList: TrendPoint[]
}

/** Figures, and those of what lies below: regions and stores, or adapters with their customers. */
type Drilled = Figures & { children?: FigureNode[] | null }

/** Lists and charts behind the figures of the leasing managers' boards. */
export const zjlDetails = {
  getAssistiveWithAuth: post<
    NamedDevice[],
    { roleKey: string; zoneId: Id; storeId: Id; astType: Code; purchaseType: Code }
  >('/assistive/assistive/getAssistiveWithAuth'),
  getLeaderHomeAbnormalCustNum: post<
    Drilled,
    Scope & { disabilityGrade: Code; reportType: Code; custName?: string }
  >('/assistive/adapt/leaderHomeAbnormalCustNum'),
  getLeaderHomeContinuousCustNum: post<Drilled, Scope & PeriodQuery & { astName: string } & StaffFilter>(
    '/assistive/adapt/leaderHomeContinuousCustNum',
  ),
  getLeaderHomeContinuousCustNumLine: post<Trend, Scope & { astName: string }>(
    '/assistive/adapt/leaderHomeContinuousCustNumLine',
  ),
  getLeaderHomeOneTimeCustNum: post<
    Drilled,
    Scope & Partial<PeriodQuery> & { astName: string } & StaffFilter
  >('/assistive/adapt/leaderHomeOneTimeCustNum'),
  getLeaderHomeOneTimesCustNumLine: post<Trend, Scope & { astName: string }>(
    '/assistive/adapt/leaderHomeOneTimesCustNumLine',
  ),
  getLeaderHomeOverdueWarningCustNum: post<Drilled, Scope & { disabilityGrade: Code; reportType: Code }>(
    '/assistive/adapt/leaderHomeOverdueWarningCustNum',
  ),
  getLeaderHomePageAddCustNum: post<Drilled, Scope & PeriodQuery>(
    '/assistive/adapt/leaderHomePageAddCustNum',
  ),
  getLeaderHomePageAddCustNumLine: post<Trend, Scope>('/assistive/adapt/leaderHomePageAddCustNumLine'),
  getLeaderHomePageEffectiveCustNumLine: post<Trend, Scope & { astName?: string }>(
    '/assistive/adapt/leaderHomePageEffectiveCustNumLine',
  ),
  getLeaderHomePagePoints: post<Drilled, Scope & PeriodQuery>('/assistive/adapt/leaderHomePagePoints'),
  getLeaderHomePagePointsLine: post<TrendPoint[], Scope>('/assistive/adapt/leaderHomePagePointsLine'),
  getLeaderHomePageServiceCust: post<Drilled, Scope & ServedFilter>(
    '/assistive/adapt/leaderHomePageServiceCust',
  ),
  getLeaderHomePageStopCustNum: post<
    Drilled,
    Scope & PeriodQuery & { disabilityGrade: Code; reportType: Code; custName?: string }
  >('/assistive/adapt/leaderHomePageStopCustNum'),
  getLeaderHomePageStopCustNumLine: post<Trend, Scope>('/assistive/adapt/leaderHomePageStopCustNumLine'),
  getSimpleList: post<unknown, object>('/assistive/assistive/get-simple-list'),
}
