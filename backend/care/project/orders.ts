/*
 * Answers the order lists: a day's visits split by state, the filtered list of all visits with its
 * refused count, and one customer's visits beside a booking. Each starts from visitsOf for one
 * kind of service, then filters, sorts by appointment time and turns visits into rows.
 * Recommendations start from customers instead, those who can still be booked, and rank them by
 * distance. Times are compared as text throughout.
 */
import { ok, paged, type Area } from '../../core.ts'
import type { Caseload } from '../caseload.ts'
import { lineOf } from '../person.ts'
import { clientsIn } from './customers.ts'
import { projectHandlers } from './handlers.ts'
import { offeredRow, recommendedRow, visitRow } from './views.ts'
import { clientOf, isOpen, visitsOf } from './visits.ts'
import type { Client, Visit } from './records.ts'

interface DayQuery {
  projectId?: string
  careOrderType?: string
  careCustId?: string
  appointStartTime?: string
  appointEndTime?: string
  pageNum?: number
  pageSize?: number
}

/**
 * Empty or missing fields do not filter, so an empty request lists all visits of the default kind,
 * nursing.
 */
interface OrderFilter extends DayQuery {
  careOrderStatus?: string
  auditStatus?: string
  careCustName?: string
  awaitExecution?: boolean
}

const RECOMMENDATIONS = 4

/**
 * Both ends are included. A caller has to send an end time, because the default '' sorts before
 * any filled-in time and so admits none.
 */
const isIn =
  ({ appointStartTime = '', appointEndTime = '' }: DayQuery) =>
  ({ appointTime }: Visit) =>
    appointTime >= appointStartTime && appointTime <= appointEndTime

/** "00" asks for the cancelled orders. */
const hasStatus = (visit: Visit, status = '') =>
  !status || visit.careOrderStatus === (status === '00' ? '3' : status)

const byTime = (a: Visit, b: Visit) => a.appointTime.localeCompare(b.appointTime)

/** The orders of care projects: a day's, all of them, and a customer's beside a booking. */
export const projectOrders: Area = (world) => {
  const { onWork } = projectHandlers(world)

  /** Kilometres from where the application is used. */
  const away = ({ spot }: Client) => Math.round(Math.hypot(...spot) / 10) / 100

  // Both the list and the refused count go through here, so they agree on all other filters.
  const found = (work: Caseload, filter: OrderFilter) =>
    visitsOf(work, lineOf(filter.careOrderType), filter.projectId)
      .filter(
        (visit) =>
          clientOf(work, visit).info.careCustName.includes(filter.careCustName ?? '') &&
          hasStatus(visit, filter.careOrderStatus) &&
          (!filter.auditStatus || visit.auditStatus === String(filter.auditStatus)) &&
          (!filter.awaitExecution || isOpen(visit)),
      )
      .sort((a, b) => (filter.awaitExecution ? byTime(a, b) : byTime(b, a))) // first what is due first

  return {
    'POST /projectcareorder/order/appListByQuery': onWork<DayQuery>((work, query) => {
      // Filtered and sorted once; the groups below keep this order.
      const day = visitsOf(work, lineOf(query.careOrderType), query.projectId)
        .filter(isIn(query))
        .sort(byTime)
      // Each row gets the customer's distance, rounded to two decimals: a spot 1234 metres away
      // gives 123.4, then 123, then 1.23. Offered visits pass their own view in place of visitRow.
      const rows = (test: (visit: Visit) => boolean, view = visitRow) =>
        day.filter(test).map((visit) => view(work, visit, away(clientOf(work, visit))))
      // Recommended customers stay empty here; the next route supplies them.
      return ok({
        doing: rows(isOpen),
        undo: rows(({ careOrderStatus }) => careOrderStatus === '1', offeredRow),
        recommendCustomers: [],
        ado: rows(({ careOrderStatus }) => careOrderStatus === '50'),
      })
    }),
    'POST /projectcareorder/order/appRecommendations': onWork<DayQuery>((work, query) => {
      // The first ten characters of the start time are the date. On a day of leave nobody is
      // recommended, and the answer is an empty list, not a failure.
      const free = work.isOnLeave(String(query.appointStartTime).slice(0, 10))
        ? []
        : clientsIn(work, 'toBook', lineOf(query.careOrderType), query.projectId)
      // Sorting comes before the cut, so the four nearest customers remain and not the first four
      // of the caseload.
      const recommendCustomers = free
        .map((client) => recommendedRow(work, client, away(client)))
        .sort((a, b) => a.curDistance! - b.curDistance!)
        .slice(0, RECOMMENDATIONS)
      return ok({ recommendCustomers })
    }),

    'POST /projectcareorder/order/findCareOrderList': onWork<OrderFilter>((work, filter) => {
      // The page is cut before rows are built, so visitRow runs just for the visits shown. It gets
      // no distance here.
      const { rows, ...answer } = paged(found(work, filter), filter)
      return { ...answer, rows: rows.map((visit) => visitRow(work, visit)) }
    }),
    'POST /projectcareorder/order/findCareOrderCount': onWork<OrderFilter>((work, filter) =>
      ok({ auditRefuseCount: found(work, { ...filter, auditStatus: '2' }).length }),
    ),
    'POST /projectcareorder/order/findCanAppointCareOrderList': onWork<DayQuery>((work, query) => {
      // No project is passed, unlike in the other lists, because the customer id already narrows
      // the result. Cancelled visits, status '3', are left out.
      const visits = visitsOf(work, lineOf(query.careOrderType))
        .filter((visit) => visit.careCustId === String(query.careCustId) && isIn(query)(visit))
        .filter(({ careOrderStatus }) => careOrderStatus !== '3')
        .sort(byTime)
      return paged(
        visits.map((visit) => visitRow(work, visit)),
        query,
      )
    }),
  }
}
