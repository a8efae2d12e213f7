/*
 * Serves the home page of a nurse or trainer: the rows of a chosen day, the customer counters, the
 * month's unfinished plans and the messages. Handlers take the line from the request and read the
 * caseload through the shared customer groups and view helpers. Updating a message is the one
 * request here that changes the caseload. Distances come from surroundings, which remembers the
 * first phone position it was given and measures later ones as movement from there.
 */
import { dayText, fail, ok, type Area, type World } from '../core.ts'
import { distance, places, readPoint, type Point } from '../map.ts'
import type { Caseload, Customer } from './caseload.ts'
import { lineOf, type Line } from './person.ts'
import { customerGroups } from './customerGroups.ts'
import { careHandlers } from './data.ts'
import { isAbsent, lastVisit, monthPlan } from './customerViews.ts'
import { dayRow, recommendedRow } from './orderViews.ts'

/**
 * Limits the suggested customers alone; the day's orders and those who may be returning are shown
 * in full.
 */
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
      // The first readable position becomes the start for later calls too, so it must stay outside
      // the function.
      start ??= point
      const origin = known.pointOf([0, 0])
      // Moves the map's origin by as much as the phone has moved. With a start at longitude 120.10
      // and a fix at 120.13, the point lies 0.03 degrees east of the origin; the first call
      // measures from the origin itself.
      const here = { lng: origin.lng + point.lng - start.lng, lat: origin.lat + point.lat - start.lat }
      // Metres to kilometres with two decimals: 1234 becomes 123.4, rounds to 123 and gives 1.23.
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

/** The home of a nurse or trainer: counters, the day's work and notices. */
export const workspace: Area = (world) => {
  const { onWork } = careHandlers(world)
  const { kilometres } = world.use(surroundings)

  // Customers worth suggesting for a day: those still to book, without a booking on this line and
  // not already visited that day. Past days and days of leave suggest nobody.
  const recommended = (work: Caseload, day: string, line: Line) =>
    day < dayText() || work.isOnLeave(day)
      ? []
      : customerGroups
          .toBook(work, line)
          .filter(
            (customer) => !work.booked(customer, line) && !lastVisit(work, customer, line).startsWith(day),
          )

  /** Whoever is in hospital or away is asked after: their return is reported from the day's list. */
  const expected = (work: Caseload, day: string) =>
    day === dayText() ? work.customers.filter(({ info }) => ['3', '4'].includes(String(info.reportType))) : []

  return {
    'POST /careorder/order/homePage': onWork<DayQuery>((work, query) => {
      const line = lineOf(query.careOrderType)
      // An empty text also means today, and a time after the date is cut off so that the day can
      // serve as a prefix of appointTime.
      const day = String(query.calendarTimeStr || dayText()).slice(0, 10)
      // Without a list, orders of all four stages are shown. Number lets stages sent as text match
      // the numeric implStatus.
      const statuses = (query.careOrderImplStatusList ?? [0, 1, 2, 3]).map(Number)
      // Cancelled orders, status '3', are left out. Status is compared before time, so visits
      // still to do ('1') stand above executed ones ('2').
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
      // Nearest first. When the request has no readable position, all distances are undefined and
      // compare as equal, so the order of the group is kept.
      const others = recommended(work, day, line)
        .map((customer) => recommendedRow(work, customer, line, kilometres(query.lnglat, customer)))
        .sort((a, b) => (a.curDistance ?? 0) - (b.curDistance ?? 0))
      const returning = expected(work, day).map((customer) => ({
        ...recommendedRow(work, customer, line, kilometres(query.lnglat, customer)),
        overTimeTip: '请了解客户是否已返回家中',
      }))
      return ok([...orders, ...others.slice(0, RECOMMENDATIONS), ...returning])
    }),

    'POST /careorder/customer/getHomePageCount': onWork<{ type?: string }>((work, { type }) => {
      const line = lineOf(type)
      // Taking the group's name as a key keeps these counters in step with the lists that use the
      // same groups.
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
      // Customers who are absent are left out altogether, so their plans lower neither the
      // completion rate nor raise the open hours.
      const months = work.customers
        .filter((customer) => !isAbsent(customer))
        .map((customer) => monthPlan(work, customer, line))
      const sum = (read: (month: (typeof months)[number]) => number) =>
        months.reduce((total, month) => total + read(month), 0)
      // Zero plans must be caught before the division below, which would give NaN; the rate is
      // then 0.00%. With 3 of 8 plans done it is 37.50%.
      const planned = sum(({ plans }) => plans.length)
      return ok({
        unFinishedPeopleNum: months.filter(({ left }) => left.length).length,
        unFinishedPlanNum: sum(({ left }) => left.length),
        unFinishedPlanTime: sum(({ hoursLeft }) => hoursLeft),
        completeRate: `${planned ? ((sum(({ done }) => done.length) / planned) * 100).toFixed(2) : '0.00'}%`,
      })
    }),

    'POST /system/sysMessage/getNewMessage': onWork<{ typeList?: string[] }>((work, { typeList = [] }) =>
      ok(work.messages.filter((message) => message.readed === '0' && typeList.includes(message.type))),
    ),
    'POST /system/sysMessage/updateMessage': onWork<{ messageId?: string; readed?: string }>(
      (work, { messageId, readed }) => {
        const message = work.messages.find((one) => one.messageId === String(messageId))
        if (!message) return fail('消息不存在')
        // Kept as text because getNewMessage compares with '0'; any other value takes the message
        // off the list of new ones.
        message.readed = String(readed)
        return ok()
      },
    ),
  }
}
