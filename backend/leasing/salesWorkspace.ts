import type { Area } from '../core.ts'
import { isOverdue } from './customerViews.ts'
import { leasingHandlers } from './handlers.ts'

/**
 * The sales person's lists, clues, configuration orders and reports.
 * Of the book: `bookVisit` (also a configuration with its `lines`), `request` (devices for a configuration, which is bound
 * by its `saleOrderNum`), `handIn` (recycled devices at a delivery point). Lists show `customerRow` and `workOrderRow`.
 */
export const salesWorkspace: Area = (world) => {
  const { book, onOrder, showOrder } = leasingHandlers(world)
  return {
    'POST /assistive/adapt/delWorkOrder': onOrder((order) => book.dropVisit(order)),
    /** False when it is overdue. */
    'GET /assistive/bizExpectedRecord/checkOrderOverdue/:workOrderId': showOrder(
      (order) => !isOverdue(book, order),
    ),
  }
}
