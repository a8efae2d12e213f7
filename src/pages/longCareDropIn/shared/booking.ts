/*
 * Supplies the booking screen with what is particular to long-term care: the customer and plan
 * being booked, the orders already on a day, and the request that books. Calendar rows go through
 * `visit`, which turns each into an item by its order status. Nursing and training share all of
 * this and part only in `book`, where the line decides which endpoint receives the order.
 */
import { api } from '@/api'
import type { DayItem } from '@/components/care/home/dayOrders'
import type { BookingLine } from '@/components/care/orders/booking'
import { longCare } from './line'
import { openingDay, type BookingItem } from '@/records/care/appointment'
import {
  AUDIT_REFUSED,
  customerOf,
  dayLabel,
  EXECUTED,
  TO_EXECUTE,
  type CareOrderRow,
} from '@/records/care/careOrder'
import { durationText, planTitle } from '@/records/care/carePlan'
import { sameCode } from '@/records/codes'
import { roleKey, TRAINER } from '@/utils/role'
import { formatDate } from '@/utils/date'
import { store } from '@/utils/store'

/**
 * Status decides the kind: orders to execute show their time and length, executed ones their
 * sign-in and sign-out, and any other status falls through to a bookable item with its visit
 * counts.
 */
function visit(row: CareOrderRow): DayItem {
  const is = (status: string) => sameCode(row.careOrderStatus, status)
  // Zero and undefined both give an empty text, so a count of 0 is not shown as "0次".
  const count = (label: string, visits?: number) => (visits ? `${label}${visits}次` : '')
  // The blank grade stands after the spread, so it overrides the one from `customerOf`.
  const shared = {
    row,
    label: dayLabel(row, '已预约'),
    customer: { ...customerOf(row), disabilityGradeName: '' },
  }
  if (is(TO_EXECUTE)) {
    // 45 becomes "45分钟"; a missing or zero length leaves the second text empty.
    const minutes = row.planServiceDuration
    return {
      ...shared,
      kind: 'execute',
      times: [row.appointTime ?? '', minutes ? `${minutes}分钟` : ''],
      tip: row.overTimeTip,
    }
  }
  if (is(EXECUTED)) return { ...shared, kind: 'view', times: [row.signInTime ?? '', row.signOutTime ?? ''] }
  const times = [count('计划：', row.custPlanFrequency), count('剩余：', row.custRemainingFrequency)]
  return { ...shared, kind: 'book', times }
}

/** The plan that a visit serves, among those of its month. */
async function planOf({ careCustId, carePlanId, month }: BookingItem) {
  // A missing month or order type falls back to 1.
  const query = { careCustId: careCustId!, dateType: month || 1, planType: longCare.orderType() || 1 }
  const { data } = await api.careDropIn.selectCarePlanListByCust(query)
  return data?.find((plan) => sameCode(plan.carePlanId, carePlanId))
}

/** Long-term care: a plan's visit, or a refused order that is booked anew. */
export const longCareBooking: BookingLine = {
  line: longCare,
  // Both requests run at once. A failed plan request only leaves the plan's words out, while a
  // failed customer request rejects the whole call.
  async subject(item) {
    const [customer, plan] = await Promise.all([
      api.hlyCommonCustomer.getCustInfo({ careCustId: item.careCustId! }),
      planOf(item).catch(() => undefined), // the customer is named without it
    ])
    // Without a matching plan, `words` and then `plan` stay undefined.
    const words = plan && [planTitle(plan)[0], durationText(plan.planServiceDuration)]
    return { ...customer, rows: undefined, data: { ...customer.data, plan: words?.join(' ') } }
  },
  openingDay: (item) => openingDay(item, store.chooseTime),
  // True for a refused order whoever holds it, and for a trainer whatever the audit status.
  isFree: ({ auditStatus }) => sameCode(auditStatus, AUDIT_REFUSED) || roleKey() === TRAINER,
  async loadDay(_, calendarTimeStr) {
    const answer = await api.hlyHomePage.getCalendarOrder({
      calendarTimeStr,
      careOrderType: longCare.orderType(),
      dontNeedRecommend: '1',
      careOrderImplStatusList: [0, 1, 2, 3],
    })
    return { ...answer, rows: undefined, data: (answer.data ?? []).map(visit) }
  },
  guard: 'nursing/appointmen',
  // The chosen time has no seconds, so the current ones are appended: "09:30" sent at 17 seconds
  // past the minute becomes "09:30:17". The form's `submitNumber` travels as `operIdentification`.
  book({ careCustId, carePlanId, careOrderId }, { day, time, submitNumber: operIdentification }) {
    const appointTime = `${day} ${time}:${formatDate(new Date(), 'ss')}`
    const order = { careCustId: careCustId!, carePlanId, careOrderId, appointTime, operIdentification }
    return longCare.isNursing() ? api.careDropIn.appointment(order) : api.trainDropIn.appointmentTrain(order)
  },
  booked: () => ({
    message: '预约成功',
    road: { route: longCare.pages.home, query: { menuId: 156, careOrderType: longCare.orderType() } },
    alone: true,
  }),
}
