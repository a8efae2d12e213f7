/*
 * Answers the order list and the counters above it for one line of work. Offers that still await
 * confirmation and the staff's own orders are kept apart in the caseload; the list turns both into
 * rows and joins them before paging. Both handlers read the caseload without changing it.
 */
import { ok, paged, type Area } from '../core.ts'
import { thisMonth, type Offer, type Order } from './caseload.ts'
import { lineOf } from './person.ts'
import { careHandlers } from './data.ts'
import { listRow, offerRow } from './orderViews.ts'

interface OrderFilter {
  careOrderType?: string
  careOrderStatus?: string
  auditStatus?: string
  custAppointmentStatus?: string
  careCustName?: string
  pageNum?: number
  pageSize?: number
}

/** The list of all orders, and its counters. */
export const workOrders: Area = (world) => {
  const { onWork } = careHandlers(world)
  return {
    'POST /careorder/order/findCareOrderList': onWork<OrderFilter>((work, filter) => {
      const line = lineOf(filter.careOrderType)
      // An absent name filter becomes the empty text, which every name includes, so nobody is
      // dropped.
      const named = (item: Order | Offer) =>
        work.customerOf(item).info.careCustName.includes(filter.careCustName ?? '')
      const offers = work.offers.filter((offer) => offer.careOrderType === line && named(offer))
      const orders = work
        .ownOrders(line)
        .filter(
          (order) =>
            named(order) &&
            (!filter.careOrderStatus || order.careOrderStatus === String(filter.careOrderStatus)) &&
            (!filter.auditStatus || order.auditStatus === String(filter.auditStatus)),
        )
        .sort((a, b) => b.appointTime.localeCompare(a.appointTime))
      // The sort above puts the latest first; reversed, 3 May and 1 May become 1 May and 3 May.
      // The array is the filter's own copy, so the caseload keeps its order.
      if (String(filter.careOrderStatus) === '1') orders.reverse() // first what is due first
      const toConfirm = offers.map((offer) => offerRow(work, offer))
      // Any value of this filter asks for the offers alone.
      if (filter.custAppointmentStatus) return paged(toConfirm, filter)
      // Offers have no order or audit status to match, so they lead the list only when neither is
      // asked for.
      const unfiltered = !filter.careOrderStatus && !filter.auditStatus
      const rows = orders.map((order) => listRow(work, order))
      return paged(unfiltered ? [...toConfirm, ...rows] : rows, filter)
    }),

    'POST /careorder/order/findCareOrderCount': onWork<OrderFilter>((work, { careOrderType }) => {
      const line = lineOf(careOrderType)
      const orders = work.ownOrders(line)
      // The counts overlap: a visit signed out this month is also counted under its audit status.
      const count = (test: (order: Order) => boolean) => orders.filter(test).length
      return ok({
        toBeConfirmedCount: work.offers.filter((offer) => offer.careOrderType === line).length,
        unExecutedCount: count((order) => order.careOrderStatus === '1'),
        auditRefuseCount: count((order) => order.auditStatus === '2'),
        unAuditCount: count((order) => order.auditStatus === '0'),
        thisMonthFinishedCount: count((order) => !!order.signOutTime?.startsWith(thisMonth())),
      })
    }),
  }
}
