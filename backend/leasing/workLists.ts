import type { ServiceWorkOrder } from '../../src/records/leasing/serviceWorkOrder.ts'
import type { Book } from './events.ts'
import { customerRow, workOrderRow } from './customerViews.ts'
import type { Customer, WorkOrder } from './tables.ts'
import { isOpen, linesToHandIn } from './visits.ts'

const isToDo = (book: Book, order: WorkOrder) => isOpen(order) || linesToHandIn(book, order).length > 0

/** A customer whose next visit is not booked: there is no order yet. */
function bookingRow(book: Book, customer: Customer) {
  const row = customerRow(book, customer)
  const booking = { workOrderStatus: 1, appointTime: null, kipMonthFlag: 0, receivingOrderId: null }
  return { ...row, ...booking, lastAlloTime: row.signOutTime } as unknown as ServiceWorkOrder
}

/**
 * What a sales person has to do, by the tabs of the work list: 0 visits to book, 1 adaptations, 2 configurations,
 * 3 recyclings, 4 online orders to confirm. The most urgent comes first.
 */
export function workToDo(book: Book, type: string): ServiceWorkOrder[] {
  if (type === '0')
    return [...book.waitingForVisit(), ...book.waitingForMore()]
      .map((customer) => bookingRow(book, customer))
      .sort((a, b) => a.remainingDays! - b.remainingDays!)
  return book.workOrders
    .filter(({ receivingOrderId }) => Boolean(receivingOrderId) === (type === '4'))
    .filter((order) => isToDo(book, order) && (type === '4' || order.workOrderType === type))
    .sort((a, b) => a.appointTime.localeCompare(b.appointTime))
    .map((order) => workOrderRow(book, order))
}

/** What has been done, the last first; without a type of every kind. */
export const workDone = (book: Book, type: string): ServiceWorkOrder[] =>
  book.workOrders
    .filter((order) => !isToDo(book, order) && (!type || order.workOrderType === type))
    .sort((a, b) => b.signOutTime!.localeCompare(a.signOutTime!))
    .map((order) => workOrderRow(book, order))
