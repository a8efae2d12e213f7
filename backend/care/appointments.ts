/*
 * Handles the booking of visits, changes of their time, their deletion and the lists of plans. A
 * booking passes through a row of checks on time, customer, plan and offer, and changes the
 * caseload after the last of them. Plans are not stored with a state: whether one is free follows
 * from the orders that point to it, so the links between orders have to be kept right.
 */
import { fail, ok, type Area, type Handler } from '../core.ts'
import { nextMonth, thisMonth, type Caseload, type Customer, type Order, type Plan } from './caseload.ts'
import { lineOf, type Line } from './person.ts'
import { careHandlers } from './data.ts'
import { isAbsent } from './customerViews.ts'
import { planRow } from './orderViews.ts'
import { acceptVisit } from './project/booking.ts'
import { timeRefusal } from './timeRefusal.ts'

interface Booking {
  careCustId?: string
  carePlanId?: string
  careOrderId?: string
  appointTime?: string
  receivingOrderId?: string
}

/**
 * Gives a refusal, or undefined when the plan can be booked. `again` is the refused order that is
 * being replaced: it still holds the plan at this point and must not stand in its own way.
 */
function planRefusal(work: Caseload, customer: Customer, plan: Plan | undefined, again?: Order) {
  if (!plan || plan.careCustId !== customer.info.careCustId) return fail('该客户没有可预约的计划')
  if (!work.isGranted(plan)) return fail('超出该客户的待遇次数，不能预约')
  const holder = work.orderFor(plan)
  if (holder && holder !== again) return fail('该计划已有工单，请选择其他计划')
}

/** Bookings, their changes, and the customers' plans. */
export const appointments: Area = (world) => {
  const { onWork, onOrder, onCustomer } = careHandlers(world)

  /** Books a plan, books a refused order anew, or confirms the booking that a customer made. */
  const bookPlan = (line: Line) =>
    onCustomer<Booking>((customer, body, work) => {
      const refusal = timeRefusal(work, body.appointTime)
      if (refusal) return refusal
      if (isAbsent(customer)) return fail('该客户处于特殊上报状态，不能预约')
      const again = body.careOrderId ? work.order(body.careOrderId) : undefined
      // An id that finds no order is refused here too, as its `auditStatus` is undefined. An order
      // that already has a successor cannot get a second one.
      if (body.careOrderId && (again?.auditStatus !== '2' || again.childrenOrderId))
        return fail('该工单不能重新预约')
      const offer = work.offers.find(({ receivingOrderId }) => receivingOrderId === body.receivingOrderId)
      if (body.receivingOrderId && !offer) return fail('该预约已确认或已取消')

      // The plan named in the request goes first, then that of the refused order, then the first
      // free one of this month.
      const planId = body.carePlanId ?? again?.carePlanId ?? work.freePlans(customer, line)[0]?.carePlanId
      const plan = work.plan(planId)
      const planFault = planRefusal(work, customer, plan, again)
      if (planFault) return planFault
      // This holds for first bookings on the nursing route: the time must begin with the plan's
      // "yyyy-MM". A refused order may be booked anew into another month.
      if (line === '1' && !again && !body.appointTime!.startsWith(plan!.month))
        return fail('预约时间须在计划所属的月份内')

      // Nothing may refuse after this line, or a half-made booking would stay behind. The order
      // takes its line from the plan, not from the route.
      const order = work.book(plan!.line, plan!, body.appointTime!)
      if (offer) work.offers.splice(work.offers.indexOf(offer), 1)
      if (again) {
        order.parentOrderId = again.careOrderId
        // With a successor set, `orderFor` passes over the old order, and the new one holds the
        // plan.
        again.childrenOrderId = order.careOrderId
      }
      return ok()
    })

  /** The offers of a care project are accepted here as well. */
  const book = (line: Line): Handler => {
    const bookOwn = bookPlan(line)
    return onWork<Booking>((work, body, call) => {
      // A null or undefined result hands the request on to the ordinary booking; anything else is
      // the answer.
      const accepted = acceptVisit(work, body.receivingOrderId, body.appointTime!)
      return accepted ?? bookOwn(call)
    })
  }

  const plans = (customer: Customer, work: Caseload, planType: unknown, month: string) =>
    ok(work.plansOf(customer, lineOf(planType), month).map((plan) => planRow(work, plan)))

  return {
    'POST /careorder/nursing/appointment': book('1'),
    'POST /careorder/training/appointmentTrain': book('2'),

    'POST /careorder/nursing/checkAppointment': onCustomer((customer, _body, work) =>
      ok(!work.booked(customer, '1') && !work.booked(customer, '2')),
    ),

    'POST /careorder/nursing/updateTime': onOrder<Booking>((order, { appointTime }, work) => {
      // Status 1 and `implStatus` 0 mean booked and not yet signed in, the one state in which a
      // visit can be moved or deleted.
      if (order.careOrderStatus !== '1' || order.implStatus > 0) return fail('该工单已签到，不能修改时间')
      const refusal = timeRefusal(work, appointTime)
      if (refusal) return refusal
      order.appointTime = appointTime!
      return ok()
    }),
    'POST /careorder/order/delOrder': onOrder((order, _body, work) => {
      if (order.careOrderStatus !== '1' || order.implStatus > 0) return fail('该工单已签到，不能删除')
      // Without its successor the refused order holds the plan again and can be booked anew.
      const parent = work.order(order.parentOrderId)
      if (parent) parent.childrenOrderId = undefined
      work.orders.splice(work.orders.indexOf(order), 1)
      return ok()
    }),

    'POST /careorder/nursing/selectCarePlanListByCust': onCustomer<{ dateType?: string; planType?: string }>(
      (customer, { dateType, planType }, work) =>
        plans(customer, work, planType, String(dateType) === '2' ? nextMonth() : thisMonth()),
    ),
    'POST /careorder/nursing/listPlan': onCustomer((customer, _body, work) =>
      plans(customer, work, '1', thisMonth()),
    ),
    'POST /careorder/customer/getCustCurrentMonthPlan': onCustomer<{ planType?: string }>(
      (customer, { planType }, work) => plans(customer, work, planType, thisMonth()),
    ),
  }
}
