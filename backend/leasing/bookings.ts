import { ok, paged, type Area, type Handler } from '../core.ts'
import { customerRow, workOrderRow } from './customerViews.ts'
import { leasingHandlers } from './handlers.ts'
import type { Customer, Refusal, WorkOrder } from './tables.ts'
import { isOpen } from './visits.ts'

interface Booking {
  appointTime?: string
  receivingOrderId?: string
  pickSignUp?: string
}

/** Reasons travel under names of their own. */
interface Reason {
  giveupReason?: string
  cancelReason?: string
  giveupAlloReason?: string
}

interface Search {
  custName?: string
  familyMemberPhone?: string
}

/** Booking visits, moving them and giving them up, from every list that offers it. */
export const bookings: Area = (world) => {
  const { book, does, onCustomer, onOrder } = leasingHandlers(world)

  const books = (type: WorkOrder['workOrderType']) =>
    onCustomer<Booking>((customer, { appointTime = '', receivingOrderId }) =>
      book.bookVisit(customer, type, appointTime, { receivingOrderId }),
    )
  const moves = onOrder<Booking>((order, { appointTime = '', pickSignUp }) =>
    book.moveVisit(order, appointTime, pickSignUp === undefined ? {} : { pickSignUp }),
  )

  /** Who gives up is no longer asked: this month, or until the next push. */
  const drops = (type: WorkOrder['workOrderType']) =>
    does<Reason>(({ custId, workOrderId, ...reason }): Refusal => {
      if (!(reason.giveupReason || reason.cancelReason || reason.giveupAlloReason)) return '放弃说明不能为空'
      const order = book.workOrder(workOrderId)
      const customer = book.customer(order?.custId ?? custId)
      if (!customer) return '客户不存在'
      const open = order ?? book.openOrder(customer.info.custId, type)
      const refusal = open && book.dropVisit(open)
      if (!refusal) customer.gaveUp = true
      return refusal
    })

  const matches = ({ custName = '', familyMemberPhone = '' }: Search, { info }: Customer) =>
    info.custName.includes(custName) && info.familyMemberPhone.includes(familyMemberPhone)

  const rowsOf = (customers: Customer[], search: unknown) =>
    customers.filter((one) => matches(search as Search, one)).map((one) => customerRow(book, one))

  /** New customers, as those who wait for their adaptation ("1") or for their first configuration ("2"). */
  const newcomers = (type: string, search: unknown) =>
    rowsOf(book.waitingForVisit(), search).filter(({ workOrderType }) => workOrderType === type)

  /** What is still to be done comes first. */
  const booked =
    (type: WorkOrder['workOrderType']): Handler =>
    ({ body }) =>
      ok(
        book.workOrders
          .filter(({ workOrderType, receivingOrderId }) => workOrderType === type && !receivingOrderId)
          .filter((order) => matches(body, book.customer(order.custId)!))
          .sort((a, b) => Number(isOpen(b)) - Number(isOpen(a)) || b.appointTime.localeCompare(a.appointTime))
          .map((order) => workOrderRow(book, order)),
      )

  return {
    'POST /assistive/adapt/appointment': books('1'),
    'POST /assistive/allo/appointment': books('2'),
    'PUT /assistive/adapt/updateTime': moves,
    'PUT /assistive/allo/updateTime': moves,
    'PUT /assistive/recycle/updateTime': moves,
    'PUT /assistive/adapt/giveUp': drops('1'),
    'PUT /assistive/allo/cancel': drops('2'),
    'PUT /assistive/allo/giveUp': drops('2'),

    /** One list reads pages of `rows`, another the adaptations alone in `data`. */
    'POST /assistive/adapt/getUnAppointCusInfo': ({ body }) =>
      ok(newcomers('1', body), paged(rowsOf(book.waitingForVisit(), body), body)),
    'POST /assistive/adapt/getAppointCusInfo': booked('1'),
    'POST /assistive/allo/incrementCustomer': ({ body }) => ok(newcomers('2', body)),
    'POST /assistive/allo/stockCustomer': ({ body }) => ok(rowsOf(book.waitingForMore(), body)),
    'POST /assistive/allo/getAppointCusInfo': booked('2'),
  }
}
