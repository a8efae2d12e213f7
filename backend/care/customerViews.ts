/*
 * Works out what the pages show about a customer: absence, progress of the month's plans, the last
 * visit and the row of the lists. `monthPlan` is the base, splitting the plans into done and left,
 * and `planSummary` gives its figures the names that the rows use. `customerRow` joins these with
 * the customer's own fields and, for somebody present, the booked order.
 */
import type { CareCustomer, CustCarePlan } from '../../src/records/care/careCustomer.ts'
import type { Caseload, Customer } from './caseload.ts'
import type { Line, Person } from './person.ts'
import { hours, itemNames } from './services.ts'

/** Reports after which nobody is visited: in hospital, away, in another institution, paused; and those that leave. */
const STAYS_AWAY = ['3', '4', '8', '10']
const HAS_LEFT = ['5', '6', '7', '11']
/**
 * The type is compared as text, so 5 and '5' count alike; a customer without a report is present.
 */
export const isAbsent = ({ info }: Person) =>
  [...STAYS_AWAY, ...HAS_LEFT].includes(String(info.reportType ?? ''))

const sumMinutes = (plans: { minutes: number }[]) => plans.reduce((sum, plan) => sum + plan.minutes, 0)

/** How far a customer's plans of the month have come. */
export function monthPlan(work: Caseload, customer: Customer, line: Line) {
  const plans = work.plansOf(customer, line)
  // A plan without an order, or with one in any other state than '2', stays in `left`.
  const done = plans.filter((plan) => work.orderFor(plan)?.careOrderStatus === '2')
  // Minutes are subtracted before `hours` converts them: of plans with 60, 60 and 90 minutes, one
  // of 60 done, 210, 60 and 150 are converted.
  return {
    plans,
    done,
    left: plans.filter((plan) => !done.includes(plan)),
    hoursPlanned: hours(sumMinutes(plans)),
    hoursDone: hours(sumMinutes(done)),
    hoursLeft: hours(sumMinutes(plans) - sumMinutes(done)),
  }
}

export function planSummary(work: Caseload, customer: Customer, line: Line): CustCarePlan {
  const { plans, left, hoursPlanned, hoursLeft } = monthPlan(work, customer, line)
  return {
    enjoyBenefitsFrequency: customer.benefit,
    custPlanFrequency: plans.length,
    custPlanTime: hoursPlanned,
    custRemainingFrequency: left.length,
    custRemainingTime: hoursLeft,
  }
}

/**
 * The first entry of `executed` decides, so this depends on the order of that list.
 */
export const lastVisit = (work: Caseload, customer: Customer, line: Line) =>
  work.executed(customer, line)[0]?.signOutTime ?? customer.info.lastTime ?? ''

/** Newly pushed by the medical insurance, and not visited yet. */
export const isNew = (work: Caseload, customer: Customer, line: Line) =>
  !!customer.info.isNewCustomer && !lastVisit(work, customer, line)

/** A customer as the lists show it; `toBook` leaves the booked order out. */
export function customerRow(work: Caseload, customer: Customer, line: Line, toBook = false): CareCustomer {
  // An absent customer's booking stays hidden, so the row shows the report type as the status and
  // no order fields.
  const order = toBook || isAbsent(customer) ? undefined : work.booked(customer, line)
  const service = order && work.serviceOf(order)
  // `customer.info` comes first so that the computed `isNewCustomer` and `lastTime` replace the
  // stored ones.
  return {
    ...customer.info,
    isNewCustomer: isNew(work, customer, line) ? 1 : 0,
    lastTime: lastVisit(work, customer, line),
    custCarePlanVo: planSummary(work, customer, line),
    customerStatus: isAbsent(customer) ? Number(customer.info.reportType) : order ? 2 : 1,
    ...(order && {
      careOrderId: order.careOrderId,
      carePlanId: order.carePlanId,
      custId: order.careCustId,
      implStatus: order.implStatus,
      careOrderSignStatus: order.careOrderSignStatus,
      appointTime: order.appointTime,
      planContentDesc: itemNames(service!).join(' '),
      planServiceDuration: service!.minutes,
    }),
  }
}
