import { ok, type Area } from '../core.ts'
import { customerRow, workOrderRow } from './customerViews.ts'
import { leasingHandlers } from './handlers.ts'
import type { Customer, Refusal, WorkOrder } from './tables.ts'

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

  return {
    'POST /assistive/adapt/appointment': books('1'),
    'POST /assistive/allo/appointment': books('2'),
    'PUT /assistive/adapt/updateTime': moves,
    'PUT /assistive/allo/updateTime': moves,
    'PUT /assistive/recycle/updateTime': moves,
    'PUT /assistive/adapt/giveUp': drops('1'),
    'PUT /assistive/allo/cancel': drops('2'),
    'PUT /assistive/allo/giveUp': drops('2'),

    /** Some lists read pages of `rows`, others the whole of `data`. */
    'POST /assistive/adapt/getUnAppointCusInfo': ({ body }) => {
      const {
        pageNum = 1,
        pageSize = Infinity,
        ...search
      } = body as Search & { pageNum?: number; pageSize?: number }
      const rows = book
        .waitingForVisit()
        .filter((customer) => matches(search, customer))
        .map((customer) => customerRow(book, customer))
      const first = (pageNum - 1) * pageSize || 0
      return ok(rows, { rows: rows.slice(first, first + pageSize), total: rows.length })
    },
    'POST /assistive/adapt/getAppointCusInfo': ({ body }) =>
      ok(
        book.workOrders
          .filter(({ workOrderType, receivingOrderId }) => workOrderType === '1' && !receivingOrderId)
          .filter((order) => matches(body as Search, book.customer(order.custId)!))
          .map((order) => workOrderRow(book, order)),
      ),
  }
}
