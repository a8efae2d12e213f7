import { dayText, fail, ok, paged, type Area, type World } from '../core.ts'
import { distance, places, readPoint, type Point } from '../map.ts'
import { lineOf, thisMonth, type Caseload, type Customer } from './caseload.ts'
import { customerGroups } from './customerGroups.ts'
import { careHandlers } from './data.ts'
import { pointsIn, startOfPeriod, type Period } from './points.ts'
import { dayRow, isAbsent, monthPlan, recommendedRow } from './views.ts'

const RECOMMENDATIONS = 4

/**
 * Distances for the lists. They are asked for with the phone's own fix, which can lie some hundred metres beside the
 * map's position that a sign-in sends: each has a starting point of its own.
 */
const surroundings = (world: World) => {
  const known = world.use(places)
  let start: Point | undefined
  return {
    kilometres(lnglat: unknown, customer: Customer): number | undefined {
      const point = readPoint(lnglat)
      if (!point) return undefined
      start ??= point
      const origin = known.pointOf([0, 0])
      const here = { lng: origin.lng + point.lng - start.lng, lat: origin.lat + point.lat - start.lat }
      return Math.round(distance(here, known.pointOf(customer.spot)) / 10) / 100
    },
  }
}

interface DayQuery {
  calendarTimeStr?: string
  lnglat?: string
  careOrderType?: string
  careOrderImplStatusList?: number[]
  dontNeedRecommend?: string
}

/** "2027-3-1 00:00:00" and "2027-03-01" are days of the same month. */
function monthOf(date: unknown) {
  const [, year, month] = /^(\d{4})-(\d{1,2})/.exec(String(date)) ?? []
  return year ? `${year}-${month!.padStart(2, '0')}` : thisMonth()
}

/** The home of a nurse or trainer: counters, calendar, leave, the day's work and notices. */
export const workspace: Area = (world) => {
  const { onWork } = careHandlers(world)
  const { kilometres } = world.use(surroundings)

  const recommended = (work: Caseload, day: string, line: '1' | '2') =>
    day < dayText() || work.isOnLeave(day)
      ? []
      : customerGroups.toBook(work, line).filter((customer) => !work.booked(customer, line))

  return {
    'POST /careorder/order/homePage': onWork<DayQuery>((work, query) => {
      const line = lineOf(query.careOrderType)
      const day = String(query.calendarTimeStr || dayText()).slice(0, 10)
      const statuses = (query.careOrderImplStatusList ?? [0, 1, 2, 3]).map(Number)
      const orders = work
        .ownOrders(line)
        .filter(
          (order) =>
            order.appointTime.startsWith(day) &&
            order.careOrderStatus !== '3' &&
            statuses.includes(order.implStatus),
        )
        .sort(
          (a, b) =>
            a.careOrderStatus.localeCompare(b.careOrderStatus) || a.appointTime.localeCompare(b.appointTime),
        )
        .map((order) => dayRow(work, order, kilometres(query.lnglat, work.customerOf(order))))
      if (String(query.dontNeedRecommend) === '1') return ok(orders)
      const others = recommended(work, day, line)
        .map((customer) => recommendedRow(work, customer, line, kilometres(query.lnglat, customer)))
        .sort((a, b) => (a.curDistance ?? 0) - (b.curDistance ?? 0))
      return ok([...orders, ...others.slice(0, RECOMMENDATIONS)])
    }),

    'POST /careorder/customer/getHomePageCount': onWork<{ type?: string }>((work, { type }) => {
      const line = lineOf(type)
      const count = (group: keyof typeof customerGroups) => customerGroups[group](work, line).length
      return ok({
        allCustomerCount: count('all'),
        newCustomerCount: count('newlyAssigned'),
        abnormalCustomerCount: count('abnormal'),
        noAppointmentCustomerCount: count('toBook'),
        notFoundCustomerCount: work.clues.length,
        unEnjoyCustomerCount: count('withoutDevices'),
        enjoyWithPlanConsistentCount: count('planDiffers'),
        zoneId: work.customers[0]!.info.zoneId,
      })
    }),
    'POST /careorder/customer/unfinishedCount': onWork<{ type?: string }>((work, { type }) => {
      const line = lineOf(type)
      const months = work.customers
        .filter((customer) => !isAbsent(customer))
        .map((customer) => monthPlan(work, customer, line))
      const sum = (read: (month: (typeof months)[number]) => number) =>
        months.reduce((total, month) => total + read(month), 0)
      const planned = sum(({ plans }) => plans.length)
      return ok({
        unFinishedPeopleNum: months.filter(({ left }) => left.length).length,
        unFinishedPlanNum: sum(({ left }) => left.length),
        unFinishedPlanTime: sum(({ hoursLeft }) => hoursLeft),
        completeRate: `${planned ? ((sum(({ done }) => done.length) / planned) * 100).toFixed(2) : '0.00'}%`,
      })
    }),

    'POST /careorder/vacation/CalendarMark': onWork<{ date?: string; planType?: string }>(
      (work, { date, planType }) => {
        const month = monthOf(date)
        const booked = work
          .ownOrders(lineOf(planType))
          .filter((order) => order.careOrderStatus === '1')
          .map((order) => order.appointTime.slice(0, 10))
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
        if (date < dayText()) return fail('不能申请过去日期的休假')
        if (work.isOnLeave(date)) return fail('当天已申请休假')
        const isBooked = work.orders.some(
          (order) =>
            order.careOrderStatus === '1' &&
            order.performerUserId === work.user.uid &&
            order.appointTime.startsWith(date),
        )
        if (isBooked) return fail('当天有已预约的工单，请先修改工单时间')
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

    'POST /system/sysMessage/getNewMessage': onWork<{ typeList?: string[] }>((work, { typeList = [] }) =>
      ok(work.messages.filter((message) => message.readed === '0' && typeList.includes(message.type))),
    ),
    'POST /system/sysMessage/updateMessage': onWork<{ messageId?: string; readed?: string }>(
      (work, { messageId, readed }) => {
        const message = work.messages.find((one) => one.messageId === String(messageId))
        if (!message) return fail('消息不存在')
        message.readed = String(readed)
        return ok()
      },
    ),

    'POST /careorder/careBalance/getPoint': onWork<Period>((work, period) =>
      ok(pointsIn(work, period).reduce((sum, entry) => sum + entry.point, 0)),
    ),
    'POST /careorder/careBalance/getPointDetails': onWork<Period & { pageNum?: number; pageSize?: number }>(
      (work, ask) => paged(pointsIn(work, ask), ask),
    ),
    'POST /careorder/careBalance/getMyPoints': onWork<{ timeType?: number; time?: string }>(
      (work, { timeType, time }) => {
        const preset = { 0: '1', 1: '2' }[Number(timeType)]
        const from = preset && startOfPeriod(preset)
        const entries = pointsIn(work).filter(({ signOutTime }) =>
          from ? signOutTime >= from : signOutTime.startsWith(time ?? ''),
        )
        return ok({
          pointByTime: entries.reduce((sum, entry) => sum + entry.point, 0),
          myPointDetailVoList: entries.map(({ careCustName, point, ...entry }) => ({
            ...entry,
            custName: careCustName,
            points: point,
            pointGetTime: entry.signOutTime,
          })),
        })
      },
    ),
  }
}
