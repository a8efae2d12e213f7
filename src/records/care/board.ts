import type { Code, Id } from '@/records/codes'
import type { FigureNode, Figures } from '@/records/figures'
import { isPeriodName } from '@/records/periodQuery'
import { drawn, trendOf, type ChartData, type TrendPoint } from '@/records/trend'

/** The lines of the managers' care boards. */
export const NURSING = 1
export const TRAINING = 2

/** Whose figures a board asks for: a general manager's regions, or a store manager's store. */
export const BY_REGION = 0
export const BY_STORE = 1

/** Boards offer periods from this year on. */
export const FIRST_YEAR = '2026'

export const SETTLED_NOTE = '注意：审核通过结算后计入完成度，已服务时长和已服务次数'

/** The regions and stores whose figures count. */
export interface Zones {
  zoneIdList: Id[]
  storeIdList: Id[]
}

export interface BoardQuery extends Zones {
  type: Code
  /** The line. */
  serviceType: Code
}

/** The counts of a board's upper half. */
export interface BoardFigures extends Figures {
  allCustomerCount: number
  treatmentTotalNum: number
  planTotalNum: number
  completedNum: number
  completionRate: string
  notEnjoyAssistiveCustomerNumber: number
  addCustomerCount: number
  deactivateCustomerCount: number
  abnormalNum: number
  /** What the month's plans still hold: visits and hours. */
  unfinishedPlanCustomerFrequency: number
  unfinishedPlanCustomerDuration: number
  notStartedServiceNum: number
}

export interface BoardSummary {
  queryRegionName: string | null
  /** Zone ids or store ids, joined by commas. */
  queryRegionId: string | null
  topSummary: BoardFigures
  /** The points of each month; the running one comes last. */
  performanceStatisticsMonthList: TrendPoint[]
  /** The share of the target that each of these months reached; 1 is all of it. */
  performanceStatisticsMonthRateList: { statisticalRate: number }[]
}

/** The lower half: the points of a period. */
export interface BoardPoints {
  totalPoints: number
  /** Ends in "%". */
  completionRate: string
  actualServiceDuration: number
  actualServiceFrequency: number
  /** By region and store, for a general manager. */
  pointStatisticsList?: FigureNode[]
  /** By staff member, for a store manager. */
  pointStatisticsPerformanceList?: Figures[]
}

/** How many customers there were, came or left in each month. */
export interface CustomerHistory {
  customerMonthList: TrendPoint[]
  /** The store asked for. */
  storeNameList?: string[]
}

/** A customer on a store's pages, with the figures and events that the page is about. */
export interface BoardCustomer extends Figures {
  careCustId: Id
  careCustName?: string | null
  phone?: string | null
  documentNum?: string | null
  address?: string | null
  insuredType?: Code | null
  disabilityGradeName?: string | null
  reportType?: Code | null
  reportTime?: string | null
}

/** A member of a store's staff, with the customers behind the figures. */
export interface StaffCustomers extends Figures {
  serviceUserName: string
  serviceUserList?: BoardCustomer[] | null
}

/** What the month's plans still hold. */
export interface OpenPlans extends Figures {
  peopleNum: number
  planNum: number
  /** Hours. */
  serviceTime: number
}

export type GradePlans = Pick<OpenPlans, 'peopleNum' | 'serviceTime'> & { disabilityGradeName?: string }

/** The period of the care boards' requests. */
export interface BoardPeriod {
  /** 0 this week, 1 this month, 2 this year, 3 the month or year in `time`. */
  timeType: Code
  time: string
}

const PRESETS = { 本周: 0, 本月: 1, 本年: 2 }

/** The period that a period field tells. */
export const boardPeriod = (told: string): BoardPeriod =>
  isPeriodName(told) ? { timeType: PRESETS[told], time: '' } : { timeType: 3, time: told }

/** Ids of zones have at most six characters; the first one tells what all of them are. */
export function placeOf(regionId: string | null | undefined): Zones {
  const ids = idsOf(regionId)
  return (ids[0]?.length ?? 0) > 6
    ? { zoneIdList: [], storeIdList: ids }
    : { zoneIdList: ids, storeIdList: [] }
}

export const idsOf = (regionId: string | null | undefined) => (regionId ? regionId.split(',') : [])

/** The points of the months that are over, with the completion of each on the nursing side. */
export function pointsChart(summary: Partial<BoardSummary>, withRates: boolean): ChartData {
  const months = (summary.performanceStatisticsMonthList ?? []).slice(0, -1)
  const rates = (summary.performanceStatisticsMonthRateList ?? []).slice(0, months.length)
  const percent = ({ statisticalRate }: { statisticalRate: number }) => {
    const rate = drawn(statisticalRate)
    return rate === undefined ? rate : Math.abs(Number((rate * 100).toFixed(2)))
  }
  const { categories, series } = trendOf('积分', months)
  return {
    categories,
    series: [
      ...series,
      ...(withRates ? [{ name: '完成率', values: rates.map(percent), percent: true }] : []),
    ],
  }
}
