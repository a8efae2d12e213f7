/*
 * Shapes orders, offers and plans into what the pages read, looking up the customer and the
 * service or plan through the caseload. Two helpers hold the customer's fields: `customerOfDay`
 * names them for the day's list and adds the month's counts, `listedCustomer` names them for the
 * work-order list. Rows that stand for no order yet carry a fixed status, '-1' for a
 * recommendation and '0' for an offer. Durations are hours in `orderDetail` but minutes in the
 * rows, so a value cannot be moved between them unconverted.
 */
import type { CareOrder, CareOrderRow } from '../../src/records/care/careOrder.ts'
import type { CarePlan } from '../../src/records/care/carePlan.ts'
import { dateOf, dayText, type World } from '../core.ts'
import { bizFile, fileStore } from '../files.ts'
import {
  photoGroups,
  thisMonth,
  type Caseload,
  type Customer,
  type Offer,
  type Order,
  type Plan,
} from './caseload.ts'
import type { Line } from './person.ts'
import { isAbsent, lastVisit, monthPlan, planSummary } from './customerViews.ts'
import { hours, itemNames } from './services.ts'

/**
 * Keyed by text, hence the `String` at the lookup; an unknown or missing type gives no name.
 */
const INSURED: Record<string, string> = { 1: '城乡居民', 2: '城镇职工' }

function servedHours({ signInTime, signOutTime }: Order) {
  // A visit that has not been both signed in and signed out has no duration yet, which differs
  // from a duration of 0.
  if (!signInTime || !signOutTime) return undefined
  const [from, to] = [signInTime, signOutTime].map((time) => dateOf(time).getTime())
  // Milliseconds become minutes first: from 09:00 to 10:30 are 5,400,000 ms, so `hours` receives
  // 90.
  return hours((to! - from!) / 60_000)
}

/** An order with its customer, its plan and what was recorded, as the execution pages read it. */
export function orderDetail(world: World, work: Caseload, order: Order): CareOrder {
  const customer = work.customerOf(order)
  const service = work.serviceOf(order)
  // The order's own type selects the line, so a nursing order is not counted against training
  // plans.
  const month = monthPlan(work, customer, order.careOrderType)
  const files = (bizId: string) => world.use(fileStore).group(bizId).map(bizFile)
  const groups = photoGroups(order)
  // One setting of the customer answers for both nursing and training.
  const chooses = customer.chooses ? 1 : 0
  // Later entries win: the order's fields replace the customer's of the same name, and the
  // computed ones replace both. `groups` adds the ids of the photo groups, while the two
  // `BizFiles` fields hold the files found under such an id.
  return {
    ...customer.info,
    ...order,
    insuredTypeName: INSURED[String(customer.info.insuredType)],
    planContent: service.items.join(','),
    planContentDesc: itemNames(service).join(' '),
    nursingServiceChoose: chooses,
    trainingServiceChoose: chooses,
    serviceMark: customer.info.remark || '请按计划完成全部项目，注意动作轻柔',
    planServiceDuration: hours(service.minutes),
    servicedTime: servedHours(order),
    surplusCurMonthFrequency: month.left.length,
    surplusCurMonthDuration: month.hoursLeft,
    actualCurMonthFrequency: month.done.length,
    actualCurMonthDuration: month.hoursDone,
    ...groups,
    preServicePictureBizFiles: files(groups.preServicePicture),
    abnormalExplainPictureBizFiles: files(groups.abnormalExplainPicture),
  }
}

/** An order of the day's list; its customer's fields have names of their own there. */
export function dayRow(work: Caseload, order: Order, curDistance?: number): CareOrderRow {
  const { info } = work.customerOf(order)
  // The list covers a single day, so `slice(11)` cuts the date off: "2027-03-01 09:30" becomes
  // "09:30". A visit not yet signed in or out keeps undefined there.
  return {
    ...customerOfDay(work, work.customerOf(order), order.careOrderType, curDistance),
    careOrderId: order.careOrderId,
    carePlanId: order.carePlanId,
    careOrderStatus: order.careOrderStatus,
    implStatus: order.implStatus,
    careOrderSignStatus: order.careOrderSignStatus,
    appointTime: order.appointTime.slice(11),
    planServiceDuration: work.serviceOf(order).minutes,
    signInTime: order.signInTime?.slice(11),
    signOutTime: order.signOutTime?.slice(11),
    auditStatus: order.auditStatus ?? '',
    reportTime: info.reportTime,
    overTimeTip: overTime(order),
  }
}

/**
 * The appointment has a time and today's text has none, so "2027-03-01 09:30" is not less than
 * "2027-03-01". An order thus becomes overdue on the following day, not at its hour, and one that
 * is no longer booked never does.
 */
const overTime = (order: Order) =>
  order.careOrderStatus === '1' && order.appointTime < dayText() ? '已超过预约日期' : ''

const customerOfDay = (
  work: Caseload,
  customer: Customer,
  line: Line,
  curDistance?: number,
): CareOrderRow => {
  const { info } = customer
  // The counts belong to the given line, so the same customer can show different figures in a
  // nursing row and a training row.
  const plan = planSummary(work, customer, line)
  return {
    custId: info.careCustId,
    custName: info.careCustName,
    custPhone: info.phone,
    custAddress: info.address,
    disabilityGrade: info.disabilityGradeName,
    zoneId: info.zoneId,
    reportType: info.reportType,
    reportTime: info.reportTime,
    curDistance,
    enjoyBenefitsFrequency: plan.enjoyBenefitsFrequency,
    custPlanFrequency: plan.custPlanFrequency,
    custRemainingFrequency: plan.custRemainingFrequency,
  }
}

/** A customer whom the day's list recommends for booking. */
export const recommendedRow = (
  work: Caseload,
  customer: Customer,
  line: Line,
  curDistance?: number,
): CareOrderRow => ({
  ...customerOfDay(work, customer, line, curDistance),
  careOrderStatus: '-1',
  lastSignOutTime: lastVisit(work, customer, line),
  medicalPushTime: customer.info.medicalPushTime,
})

/**
 * Shared by orders and offers, so that both can stand in one list with the same customer fields.
 */
const listedCustomer = ({ info }: Customer): CareOrderRow => ({
  careCustId: info.careCustId,
  careCustName: info.careCustName,
  phone: info.phone,
  familyMemberPhone: info.familyMemberPhone,
  address: info.address,
  disabilityGradeName: info.disabilityGradeName,
  zoneId: info.zoneId,
  reportTime: info.reportTime,
})

/** An order of the work-order list. */
export function listRow(work: Caseload, order: Order): CareOrderRow {
  const service = work.serviceOf(order)
  // `plannedMonth` is the first day of the month of the appointment, "2027-03-15 09:00" giving
  // "2027-03-01". For the photos of an appeal the row has the group's id, not the files.
  return {
    ...listedCustomer(work.customerOf(order)),
    careOrderId: order.careOrderId,
    carePlanId: order.carePlanId,
    careOrderType: order.careOrderType,
    careOrderStatus: order.careOrderStatus,
    implStatus: order.implStatus,
    careOrderSignStatus: order.careOrderSignStatus,
    auditStatus: order.auditStatus ?? '',
    auditRefuseReason: order.auditRefuseReason,
    childrenOrderId: order.childrenOrderId,
    appointTime: order.appointTime,
    signOutTime: order.signOutTime,
    cancelTime: order.cancelTime,
    remark: order.performerMark ?? '',
    planContentDesc: itemNames(service).join(' '),
    planServiceDuration: service.minutes,
    plannedMonth: `${order.appointTime.slice(0, 7)}-01`,
    representationsPicture: photoGroups(order).representationsPicture,
  }
}

/** A customer's booking that the staff has not confirmed yet. */
export function offerRow(work: Caseload, offer: Offer): CareOrderRow {
  // The service comes from the plan directly, because an offer has no order yet. The plan must
  // still be in the caseload: the next lines read it without a check.
  const plan = work.plan(offer.carePlanId)!
  return {
    ...listedCustomer(work.customerOf(offer)),
    receivingOrderId: offer.receivingOrderId,
    carePlanId: offer.carePlanId,
    careOrderType: offer.careOrderType,
    careOrderStatus: '0',
    careOrderStatusTableName: '待确认',
    appointTime: offer.appointTime,
    planContentDesc: itemNames(plan).join(' '),
    planServiceDuration: plan.minutes,
    plannedMonth: `${plan.month}-01`,
  }
}

/**
 * The days that remain for a plan of the current month, today included, once there are ten or
 * fewer; 0 stands for every other case.
 */
function daysLeft(month: string) {
  if (month !== thisMonth()) return 0
  const now = new Date()
  // Day 0 of the next month is the last day of this one, in December too. On 22 March this gives
  // 31 - 22 + 1 = 10, which is returned; on 21 March it gives 11, which becomes 0.
  const days = new Date(now.getFullYear(), now.getMonth() + 1, 0).getDate() - now.getDate() + 1
  return days <= 10 ? days : 0
}

/** A plan with the state of its order. */
export function planRow(work: Caseload, plan: Plan): CarePlan {
  const customer = work.customer(plan.careCustId)!
  // A plan may have no order; then the order's fields are left out of the row. With an order,
  // `minRemainDays` is 0, since nothing is left to book.
  const order = work.orderFor(plan)
  // `Number` drops the leading zero for the label: "2027-03" is shown as 2027年3月.
  const [year, month] = plan.month.split('-')
  return {
    carePlanId: plan.carePlanId,
    value: plan.carePlanId,
    careCustId: plan.careCustId,
    custId: plan.careCustId,
    label: `${year}年${Number(month)}月 第${plan.number}次服务`,
    planContent: `${plan.title}(${itemNames(plan).join('、')})`,
    planServiceDuration: plan.minutes,
    canDo: !isAbsent(customer) && work.isGranted(plan),
    minRemainDays: order ? 0 : daysLeft(plan.month),
    careOrderStatus: order?.careOrderStatus ?? '',
    reportTime: customer.info.reportTime,
    ...(order && {
      careOrderId: order.careOrderId,
      appointTime: order.appointTime,
      signOutTime: order.signOutTime,
      implStatus: order.implStatus,
      careOrderSignStatus: order.careOrderSignStatus,
      performerUserId: order.performerUserId,
      performerUserName: order.performerUserName,
    }),
  }
}
