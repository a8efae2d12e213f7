/*
 * Marks a month's days of leave and of booked visits, and adds or withdraws leave. Dates are
 * zero-padded text with the year first, so prefixes select a day or month and plain comparison
 * orders them. `toCarryOut` feeds both the marks and the check that keeps leave off days with
 * visits.
 */
import { dayText, fail, ok, type Area } from '../core.ts'
import { thisMonth, type Caseload } from './caseload.ts'
import { lineOf } from './person.ts'
import { careHandlers } from './data.ts'
import { isOpen } from './project/visits.ts'

/** "2027-3-1 00:00:00" and "2027-03-01" are days of the same month. */
function monthOf(date: unknown) {
  const [, year, month] = /^(\d{4})-(\d{1,2})/.exec(String(date)) ?? []
  // The padding turns "2027-3" into "2027-03", without which `startsWith` would match no mark. A
  // missing or unreadable date means the current month.
  return year ? `${year}-${month!.padStart(2, '0')}` : thisMonth()
}

/** The orders that the staff member has still to carry out, those of care projects included. */
const toCarryOut = (work: Caseload) => [
  ...[...work.ownOrders('1'), ...work.ownOrders('2')].filter((order) => order.careOrderStatus === '1'),
  ...work.visits.filter(isOpen),
]

/** The calendar's marks, and the staff member's leave. */
export const leave: Area = (world) => {
  const { onWork } = careHandlers(world)
  return {
    'POST /careorder/vacation/CalendarMark': onWork<{ date?: string; planType?: string }>(
      (work, { date, planType }) => {
        const month = monthOf(date)
        const line = lineOf(planType)
        // The calendar shows one line at a time, whereas a request for leave is checked against
        // the visits of both.
        const booked = toCarryOut(work)
          .filter(({ careOrderType }) => careOrderType === line)
          .map(({ appointTime }) => appointTime.slice(0, 10))
        // Several visits on a day give one mark; leave keeps its id, by which it can be withdrawn.
        const marks = [
          ...work.leave.map((day) => ({ ...day, vacationStatus: 1 })),
          ...[...new Set(booked)].map((day) => ({ date: day, id: '', vacationStatus: 0 })),
        ]
        return ok(marks.filter((mark) => mark.date.startsWith(month)))
      },
    ),
    'POST /careorder/vacation/addCareVacation': onWork<{ vacationStartTime?: string }>(
      (work, { vacationStartTime }) => {
        const date = String(vacationStartTime ?? '').slice(0, 10)
        if (!/^\d{4}-\d{2}-\d{2}$/.test(date)) return fail('请选择休假日期')
        // Today itself is still accepted.
        if (date < dayText()) return fail('不能申请过去日期的休假')
        if (work.isOnLeave(date)) return fail('当天已申请休假')
        if (toCarryOut(work).some(({ appointTime }) => appointTime.startsWith(date)))
          return fail('当天有已预约的工单，请先修改工单时间')
        work.leave.push({ id: work.newId(), date })
        return ok()
      },
    ),
    'POST /careorder/vacation/updateCareVacation': onWork<{ id?: string }>((work, { id }) => {
      const index = work.leave.findIndex((leave) => leave.id === String(id))
      if (index < 0) return fail('该休假不存在或已取消')
      work.leave.splice(index, 1)
      return ok()
    }),
  }
}
