import { sameCode, type Code, type Id } from '@/records/codes'
import { hasCome } from './appointment'
import { isAbsent } from './careCustomer'

/** One planned visit of a customer, with the state of its order. */
export interface CarePlan {
  carePlanId: Id
  careCustId: Id
  /** The plan's key in the list. */
  value: Id
  label: string
  /** A title, and its details from the first "(" on. */
  planContent: string
  /** Minutes. */
  planServiceDuration: number
  /** Empty without an order, 1 booked, 2 executed. */
  careOrderStatus?: Code
  appointTime?: string
  signOutTime?: string
  /** The plan may be booked. */
  canDo?: boolean
  /** Days until the plan lapses; 0 or missing when not told. */
  minRemainDays?: number

  /** The order, as the customer's page opens it. */
  careOrderId?: Id
  custId?: Id
  implStatus?: Code
  careOrderSignStatus?: Code
  reportTime?: string
  performerUserId?: Id
  performerUserName?: string
}

/** 90 minutes read "1小时30分钟"; a plan can lack its duration. */
export const durationText = (minutes: number | undefined | null) =>
  minutes == null ? '' : `${Math.floor(minutes / 60)}小时${Math.floor(minutes % 60)}分钟`

/** The title of a plan's content, and what stands in brackets behind it. */
export function planTitle({ planContent = '' }: Partial<CarePlan>): [title: string, details: string] {
  const bracket = planContent.indexOf('(')
  return bracket < 0 ? [planContent, ''] : [planContent.slice(0, bracket), planContent.slice(bracket)]
}

/** A plan is bookable while it has no order; an existing order may also take a plan that waits for execution. */
export const isBookable = (plan: CarePlan) => !plan.careOrderStatus && !!plan.canDo
export const isTakable = (plan: CarePlan) => !plan.careOrderStatus || sameCode(plan.careOrderStatus, 1)

/** Where a plan stands, and what the customer's page offers for it. */
export interface PlanStep {
  state: string
  action: 'view' | 'execute' | 'book'
  label: string
  /** Otherwise the action shows, but cannot be had yet. */
  active: boolean
  time?: string
}

/** A booked visit waits for its day; nothing is booked for a customer who is away (`reportType`). */
export function planStep(plan: CarePlan, reportType?: Code): PlanStep {
  const { careOrderStatus, appointTime, signOutTime } = plan
  if (sameCode(careOrderStatus, 2)) {
    const time = `执行时间：${signOutTime ?? ''}`
    return { state: '已执行', action: 'view', label: '详情', active: true, time }
  }
  if (sameCode(careOrderStatus, 1)) {
    const time = `预约时间：${appointTime ?? ''}`
    return { state: '已预约', action: 'execute', label: '去执行', active: hasCome(appointTime), time }
  }
  return { state: '待预约', action: 'book', label: '去预约', active: !isAbsent(reportType) }
}
