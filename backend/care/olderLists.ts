/*
 * Answers the older nursing and training pages with flat rows, and with the hours of the month.
 * The lists choose customers or orders from the caseload, turn them into rows with `toBookRow` or
 * `visitRow`, and some then apply the search to the finished rows. Line '1' serves the nursing
 * paths and '2' the training paths. Hours come from `monthPlan` and pass through `sum` wherever
 * several are added.
 */
import { ok, type Area } from '../core.ts'
import type { MonthHours, VisitRow } from '../../src/records/care/careService.ts'
import { thisMonth, type Caseload, type Customer, type Order } from './caseload.ts'
import type { Line } from './person.ts'
import { customerGroups } from './customerGroups.ts'
import { careHandlers } from './data.ts'
import { hasVitalSigns } from './execution.ts'
import { hours, itemNames } from './services.ts'
import { isAbsent, lastVisit, monthPlan } from './customerViews.ts'

/**
 * The fields that both kinds of row share. A missing report type becomes 0, and of the push time
 * just the date is kept.
 */
const customerFields = ({ info }: Customer): VisitRow => ({
  careCustId: info.careCustId,
  careCustName: info.careCustName,
  sex: info.sex,
  age: info.age,
  disabilityGradeName: info.disabilityGradeName,
  phone: info.phone,
  familyMemberPhone: info.familyMemberPhone,
  address: info.address,
  reportType: info.reportType || 0,
  reportTime: info.reportTime,
  careStartTime: info.medicalPushTime?.slice(0, 10),
})

/**
 * Both times cover the whole month: `planTime` includes the hours already served, which
 * `serviceTime` gives separately.
 */
function toBookRow(work: Caseload, customer: Customer, line: Line): VisitRow {
  const { hoursPlanned, hoursDone } = monthPlan(work, customer, line)
  return {
    ...customerFields(customer),
    lastTime: lastVisit(work, customer, line),
    planTime: hoursPlanned,
    serviceTime: hoursDone,
  }
}

/**
 * Here `planTime` is the length of this one visit, unlike in `toBookRow`. `implStatus` turns into
 * text, so a reader has to convert it back before comparing numbers.
 */
function visitRow(work: Caseload, order: Order): VisitRow {
  const customer = work.customerOf(order)
  const service = work.serviceOf(order)
  return {
    ...customerFields(customer),
    careOrderId: order.careOrderId,
    carePlanId: order.carePlanId,
    zoneId: customer.info.zoneId,
    appointTime: order.appointTime,
    implStatus: String(order.implStatus),
    isSave: hasVitalSigns(order),
    planContentDesc: itemNames(service).join(' '),
    planTime: hours(service.minutes),
  }
}

/**
 * The finished share stands first, the open one second; both callers pass hours.
 */
const ring = (done: number, left: number) => [
  { name: '已完成', value: done },
  { name: '待完成', value: left },
]

/**
 * Rounds to two decimals, which removes the residue of binary fractions: 0.1 + 0.2 gives
 * 0.30000000000000004 and comes out as 0.3. An empty list gives 0.
 */
const sum = (numbers: number[]) =>
  Math.round(numbers.reduce((total, number) => total + number, 0) * 100) / 100

function monthHours(work: Caseload): MonthHours {
  // Absent customers drop out entirely, so neither their open hours nor those already served this
  // month enter the totals.
  const months = work.customers.filter((one) => !isAbsent(one)).map((one) => monthPlan(work, one, '1'))
  const serviceTime = sum(months.map(({ hoursDone }) => hoursDone))
  const surplusTime = sum(months.map(({ hoursLeft }) => hoursLeft))
  // The total is built from the two rounded figures so that it agrees with the shares shown: 4.5
  // served and 7.5 left give 12.
  return {
    bie: ring(serviceTime, surplusTime),
    serviceTime,
    surplusTime,
    totalTime: sum([serviceTime, surplusTime]),
  }
}

interface Search {
  careCustName?: string
  phone?: string
  familyMemberPhone?: string
}

/**
 * One number is searched for, `phone` before `familyMemberPhone`, and it may occur in either of
 * the row's numbers. The space between them prevents a match that runs from the end of one into
 * the start of the other.
 */
const matches = (search: Search) => (row: VisitRow) =>
  row.careCustName.includes(search.careCustName ?? '') &&
  `${row.phone} ${row.familyMemberPhone}`.includes(search.phone || search.familyMemberPhone || '')

/** The older lists of nursing and training visits, with the month's settlement and a customer's nursing record. */
export const olderLists: Area = (world) => {
  const { onWork, onCustomer } = careHandlers(world)

  // Wider than the group `toBook`: an absent customer stays listed, even without a free plan. In
  // return, customers whose `visits` is 0 or unset are left out.
  const toBook = (line: Line) =>
    onWork<Search>((work, search) =>
      ok(
        work.customers
          .filter((one) => one.visits && (isAbsent(one) || work.freePlans(one, line).length))
          .map((one) => toBookRow(work, one, line))
          .filter(matches(search)),
      ),
    )

  // Booked orders, signed-in ones included, with the earliest appointment first. Times sort
  // correctly as text, and `filter` has made a new array, so sorting does not disturb the
  // caseload's own list.
  const visits = (work: Caseload, line: Line) =>
    work
      .ownOrders(line)
      .filter((order) => order.careOrderStatus === '1')
      .sort((a, b) => a.appointTime.localeCompare(b.appointTime))
      .map((order) => visitRow(work, order))

  // The nearby list does use the group `toBook`, so absent customers are missing there. It keeps a
  // `spot` less than 1000 from the origin: [600, 700] lies at about 922 and stays, [600, 800] at
  // exactly 1000 and drops out.
  return {
    'POST /careorder/nursing/unAppointed': toBook('1'),
    'POST /careorder/training/unAppointedTrain': toBook('2'),
    'POST /careorder/nursing/nearbyUnAppointed': onWork((work) =>
      ok(
        customerGroups
          .toBook(work, '1')
          .filter(({ spot }) => Math.hypot(...spot) < 1000)
          .map((one) => toBookRow(work, one, '1')),
      ),
    ),

    'POST /careorder/nursing/unExecuted': onWork((work) =>
      ok({ data: visits(work, '1'), ...monthHours(work) }),
    ),
    'POST /careorder/training/unExecutedTrain': onWork<Search>((work, search) =>
      ok(visits(work, '2').filter(matches(search))),
    ),
    'POST /careorder/nursing/checkSignedAndNotSignOut': onWork((work) =>
      ok({
        data: visits(work, '1').find(({ implStatus }) => Number(implStatus) > 0) ?? null,
        ...monthHours(work),
      }),
    ),

    'POST /careorder/nursing/balanceDetail': onWork((work) => {
      const rows = work.customers.flatMap((customer) => {
        // A customer's executed orders are narrowed to those that this user performed and signed
        // out of in the current month. A customer with none left yields an empty array, which
        // `flatMap` drops.
        const served = work
          .executed(customer, '1')
          .filter(
            (order) => order.performerUserId === work.user.uid && order.signOutTime!.startsWith(thisMonth()),
          )
        // One refused visit is enough to set `expFlag` to 0 for the customer; the first one found
        // supplies the reason.
        const refused = served.find((order) => order.auditStatus === '2')
        return served.length
          ? {
              balanceId: customer.info.careCustId,
              careCustName: customer.info.careCustName,
              planServiceFrequency: served.length,
              planServiceDuration: sum(served.map((order) => hours(work.serviceOf(order).minutes))),
              expReason: refused?.auditRefuseReason ?? '',
              expFlag: refused ? 0 : 1,
              relieveFlag: 1,
            }
          : []
      })
      return ok({
        frequency: sum(rows.map((row) => row.planServiceFrequency)),
        duration: sum(rows.map((row) => row.planServiceDuration)),
        data: rows,
      })
    }),

    'POST /careorder/nursing/nursingDetail': onCustomer((customer, _body, work) => {
      // The figures cover the plans from `monthPlan`, while the history below takes the executed
      // orders without narrowing them to a month.
      const { plans, done, hoursPlanned, hoursDone, hoursLeft } = monthPlan(work, customer, '1')
      return ok({
        customer: customer.info,
        serviceTime: hoursDone,
        totalTime: hoursPlanned,
        serviceNum: done.length,
        totalNum: plans.length,
        planCycleType: 2,
        bie: ring(hoursDone, hoursLeft),
        history: work.executed(customer, '1').map((order) => ({
          ...order,
          planContentDesc: order.actualContentDesc,
        })),
      })
    }),
  }
}
