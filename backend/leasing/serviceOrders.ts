import { ok, type Area } from '../core.ts'
import { orderCustomer, workOrderRow } from './customerViews.ts'
import { leasingHandlers } from './handlers.ts'
import type { WorkOrder } from './tables.ts'
import { isOpen } from './visits.ts'

/**
 * Service work orders: what the adapter does at a customer's home.
 * Of the book: `carryOut` (what was advised, handed over or taken back), `adaptByPhone`, `place` (a unit's new state).
 */
export const serviceOrders: Area = (world) => {
  const { book, showOrder } = leasingHandlers(world)

  const list = (type: WorkOrder['workOrderType'], isExecuted: boolean) => () =>
    ok(
      book.workOrders
        .filter((order) => order.workOrderType === type && !order.receivingOrderId)
        .filter((order) => !isOpen(order) === isExecuted)
        .sort((a, b) => b.appointTime.localeCompare(a.appointTime))
        .map((order) => workOrderRow(book, order)),
    )

  return {
    'GET /assistive/adapt/getUnExecutedCusInfo': list('1', false),
    'GET /assistive/adapt/getExecutedCusInfo': list('1', true),
    'GET /assistive/allo/getUnExecutedCusInfo': list('2', false),
    'GET /assistive/allo/getExecutedCusInfo': list('2', true),
    'GET /assistive/recycle/getUnExecutedCusInfo': list('3', false),
    'GET /assistive/recycle/getExecutedCusInfo': list('3', true),

    'GET /assistive/allo/getCustInfoByWorkOrderId/:workOrderId': showOrder((order) =>
      orderCustomer(book, order),
    ),
    'GET /assistive/recycle/getCustInfoByWorkOrderId/:workOrderId': showOrder((order) =>
      orderCustomer(book, order),
    ),
  }
}
