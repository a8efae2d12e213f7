import { api } from '@/api'
import type { DayItem } from '@/components/care/home/dayOrders'
import type { BookingLine } from '@/components/care/orders/booking'
import { openingDay } from '@/records/care/appointment'
import { AUDIT_REFUSED, customerOf } from '@/records/care/careOrder'
import { PROJECT, type ProjectOrderRow } from '@/records/care/projectOrder'
import { servedFigures } from '@/records/care/projectCustomer'
import { sameCode } from '@/records/codes'
import { daysQuery } from '@/records/periodQuery'
import { store } from '@/utils/store'
import { homeVisit } from './line'
import { isLate, timeOfDay } from './times'
import { ownLine } from './role'

const orders = api.homeVisitHlyWorkOrder

function visit(row: ProjectOrderRow): DayItem {
  const customer = { ...customerOf(row), disabilityGradeName: '' }
  if (sameCode(row.careOrderStatus, PROJECT.signedOut)) {
    const times = [row.signInTime, row.signOutTime].map(timeOfDay)
    return { row, kind: 'view', label: '已执行', times, customer }
  }
  const minutes = row.planServiceDuration
  return {
    row,
    kind: 'execute',
    label: '待执行',
    times: [timeOfDay(row.appointTime), minutes ? `${minutes}分钟` : ''],
    tip: isLate(row) ? '超时' : '',
    customer,
  }
}

/** A project's visit, or a refused one that is made once more. */
export const homeVisitBooking: BookingLine = {
  line: homeVisit,
  async subject({ careCustId }) {
    const { code, msg, data } = await api.homeVisitHlyHomePage.getCustInfo({ careCustId: careCustId! })
    const left = data && servedFigures(data).at(-1)
    return { code, msg, data: { careCustName: data?.careCustName, plan: left && left.label + left.text } }
  },
  openingDay: () => openingDay({ homeJoin: 1 }, store.chooseTime),
  isFree: ({ auditStatus }) => sameCode(auditStatus, AUDIT_REFUSED),
  async loadDay({ careCustId }, day) {
    const { startTime: appointStartTime, endTime: appointEndTime } = daysQuery(day, day)
    const answer = await orders.findCanAppointCareOrderList({
      careCustId: careCustId!,
      careOrderType: ownLine(),
      appointStartTime,
      appointEndTime,
      pageNum: 1,
      pageSize: 100,
    })
    // a cancelled visit is not to be carried out, and proves no booking after a lost answer
    const rows = (answer.rows ?? []).filter((row) => !sameCode(row.careOrderStatus, PROJECT.cancelled))
    // rows need not name the customer, whose visits alone are asked for
    const ofCustomer = (row: ProjectOrderRow) => ({ ...row, custId: row.careCustId || careCustId })
    return { ...answer, rows: undefined, data: rows.map((row) => visit(ofCustomer(row))) }
  },
  book({ careCustId, careOrderId, isReschedule }, { day, time }) {
    const appointTime = `${day} ${time}:00`
    if (isReschedule) return orders.rescheduleOrder({ careOrderId: careOrderId!, appointTime })
    return orders.addByApp({ careCustId: careCustId!, careOrderType: ownLine(), appointTime })
  },
  booked: ({ isReschedule }) => ({
    message: isReschedule ? '重新预约成功' : '预约成功',
    road: { route: homeVisit.pages.home, query: {} },
  }),
}
