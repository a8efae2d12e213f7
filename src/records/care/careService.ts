import type { RingPart } from '@/records/trend'
import { labelOf, type Code, type Id, type Labels } from '@/records/codes'

/** A service item chosen in a customer's plan, and how often it was done. */
export interface CustServiceInfo {
  serviceItemName: string
  selectCount: number
  serviceCount: number
  unServiceCount: number
}

/** A customer's service record: a visit, or a special report. */
export interface CustServiceDetail {
  /** "1" nursing, "2" training, otherwise a special report. */
  orderType: Code
  serviceTypeName: string
  auditStatus?: Code
  /** Who served, or reported. */
  serviceUserName: string
  /** Sign-in and sign-out; or when it was reported, and when it happened. */
  firstTime: string
  secondTime: string
  planContentDesc?: string
  /** The items served on a visit of a care project. */
  projectCareServiceItemsStr?: string
}

/** Hours as the older pages show and reckon with them: with one decimal. */
export const shortHours = (hours: number | undefined | null) => Number(hours ?? 0).toFixed(1)

/** How much of the planned hours is done, in percent with two decimals; nothing planned is nothing done. */
export const completionRate = (done: number | string = 0, planned: number | string = 0) =>
  (Number(planned) ? (100 * Number(done)) / Number(planned) : 0).toFixed(2)

/** The month's hours beside the older list. */
export interface MonthHours {
  bie: RingPart[]
  serviceTime: number
  surplusTime: number
  totalTime: number
}

/** A row of the older visit lists. */
export interface VisitRow {
  careCustId: Id
  careCustName: string
  sex?: Code
  age?: number
  disabilityGradeName?: string
  phone?: string
  familyMemberPhone?: string
  address?: string
  /** Customers to book: the report in force (0 none), its time, and the last visit. */
  reportType?: Code
  reportTime?: string | null
  lastTime?: string | null
  /** Hours planned: of the month, or of the booked visit; and hours served this month. */
  planTime?: number
  serviceTime?: number
  /** Customers to train: the first day of the benefit. */
  careStartTime?: string

  /** Booked visits. */
  careOrderId?: Id
  carePlanId?: Id | null
  zoneId?: Id
  appointTime?: string
  implStatus?: Code
  planContentDesc?: string
  /** The vital signs are saved. */
  isSave?: boolean
}

const AWAY: Labels = { 3: '住院中', 4: '外出中', 5: '已逝世' }
const RETURNS: Labels = { 1: '出院时间：', 2: '回家时间：' }

/** Nobody can be visited in hospital, away from home, or after the customer's death. */
export const isAway = (row: VisitRow) => !!labelOf(AWAY, row.reportType)

/** What matters most for a booking: where the customer is, or the newer of the last visit and the return home. */
export function customerState(row: VisitRow): string {
  const [reportTime, lastTime] = [row.reportTime ?? '', row.lastTime ?? '']
  const returned = labelOf(RETURNS, row.reportType)
  if (returned && lastTime < reportTime) return returned + reportTime
  return labelOf(AWAY, row.reportType) || `最近上门：${lastTime}`
}

/** The hours of the month that are still to be served. */
export const hoursLeft = ({ planTime, serviceTime }: VisitRow) =>
  shortHours(Number(shortHours(planTime)) - Number(shortHours(serviceTime)))

/** The month's settlement. */
export interface Settlement {
  frequency: number
  duration: number
  data: {
    balanceId: Id
    careCustName: string
    planServiceFrequency: number
    planServiceDuration: number
    expReason: string
    expFlag: Code
    relieveFlag: Code
  }[]
}

/** A customer's nursing record: the plan's progress and the visits made. */
export interface NursingDetail {
  customer?: {
    careCustName?: string
    sex?: Code
    age?: number
    disabilityGradeName?: string
    documentNum?: string
    familyMember?: string
    familyMemberPhone?: string
    address?: string
    avatar?: string | null
  }
  serviceTime: number
  totalTime: number
  serviceNum: number
  totalNum: number
  /** 1 once, 2 monthly, otherwise weekly. */
  planCycleType: Code
  bie: RingPart[]
  history: {
    careOrderId: Id
    signInTime: string
    signOutTime: string
    temperature: number | string
    pulse: number | string
    breathing: number | string
    highPressure: number | string
    lowPressure: number | string
    planContentDesc: string
    performerMark: string
  }[]
}
