/*
 * Answers the requests that book, move and drop visits, and builds the lists of waiting customers
 * and booked orders. No list is stored here: each is computed from `book` when asked for. Changes
 * go through the wrappers of `leasingHandlers`, whose callbacks return the reason for a refusal or
 * nothing. The work order type, '1' or '2', is bound when the routes are built, so one function
 * serves both kinds.
 */
import type { ProductCard } from '../../src/records/leasing/productCard.ts'
import { at, ok, paged, type Area, type Handler } from '../core.ts'
import type { Book } from './events.ts'
import { customerRow, workOrderRow } from './customerViews.ts'
import { leasingHandlers } from './handlers.ts'
import { proposal } from './proposals.ts'
import type { Customer, Line, Refusal, WorkOrder } from './tables.ts'
import { inTurn, isOpen } from './visits.ts'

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

/** A configuration that names no devices is about what the customer buys again, leases on or was advised to take. */
function expectedDevices(book: Book, customer: Customer): Pick<WorkOrder, 'serviceType' | 'lines'> {
  // The specification marked `check` wins, otherwise the first one, so a card needs at least one.
  // A `number` of '2' becomes 2 and a missing one becomes 1; lines of type 2 alone carry dates.
  const line = (astType: Line['astType'], { specs, number = 1 }: ProductCard): Line => ({
    astType,
    astProductId: String((specs.find(({ check }) => check) ?? specs[0]!).id),
    num: Number(number),
    ...(astType === 2 && { startDate: at(0), endDate: at(90) }),
  })
  // The first source that yields anything decides both lines and `serviceType`: '3', then '2',
  // then '1'. With one card here and two devices on lease, the leases are not looked at.
  const again = proposal(book, customer, '3').buy.map((card) => line(1, card))
  if (again.length) return { serviceType: '3', lines: again }
  // `nuiqueCode` names one unit, so two leased units of the same product make two lines of 1, not
  // one line of 2.
  const leased = book.leasedTo(customer.info.custId).map(({ astProductId, nuiqueCode }): Line => ({
    astType: 2,
    astProductId,
    num: 1,
    nuiqueCode,
    startDate: at(0),
    endDate: at(90),
  }))
  if (leased.length) return { serviceType: '2', lines: leased }
  const { buy, leaseTreeList } = proposal(book, customer, '1')
  // This last source may be empty too; the visit is then passed on with `serviceType` '1' and no
  // lines.
  const advised = [...buy.map((card) => line(1, card)), ...leaseTreeList.map((card) => line(2, card))]
  return { serviceType: '1', lines: advised }
}

/** Booking visits, moving them and giving them up, from every list that offers it. */
export const bookings: Area = (world) => {
  const { book, does, onCustomer, onOrder } = leasingHandlers(world)

  // Devices are worked out for type '2' alone; for '1' the spread of `false` adds nothing. A
  // missing time goes on as '' for `bookVisit` to judge.
  const books = (type: WorkOrder['workOrderType']) =>
    onCustomer<Booking>((customer, { appointTime = '', receivingOrderId }) =>
      book.bookVisit(customer, type, appointTime, {
        receivingOrderId,
        ...(type === '2' && expectedDevices(book, customer)),
      }),
    )
  // `pickSignUp` is handed on only if it was sent, so its absence stays distinct from a value.
  const moves = onOrder<Booking>((order, { appointTime = '', pickSignUp }) =>
    book.moveVisit(order, appointTime, pickSignUp === undefined ? {} : { pickSignUp }),
  )

  /** Who gives up is no longer asked: this month, or until the next push. */
  const drops = (type: WorkOrder['workOrderType']) =>
    does<Reason>(({ custId, workOrderId, ...reason }): Refusal => {
      if (!(reason.giveupReason || reason.cancelReason || reason.giveupAlloReason)) return '放弃说明不能为空'
      const order = book.workOrder(workOrderId)
      // An order that is found decides the customer; `custId` from the request counts only without
      // one.
      const customer = book.customer(order?.custId ?? custId)
      if (!customer) return '客户不存在'
      // Without a named order the customer's open one of this type is dropped. If there is none,
      // `refusal` stays empty and the customer is still marked.
      const open = order ?? book.openOrder(customer.info.custId, type)
      const refusal = open && book.dropVisit(open)
      // A refused drop must leave the customer unmarked, or the mark would contradict the order
      // that still stands.
      if (!refusal) customer.gaveUp = true
      return refusal
    })

  // Every text contains '', so a field that was not sent filters nothing; both fields must match.
  const matches = ({ custName = '', familyMemberPhone = '' }: Search, { info }: Customer) =>
    info.custName.includes(custName) && info.familyMemberPhone.includes(familyMemberPhone)

  /** Who has waited longest comes first. */
  const rowsOf = (customers: Customer[], search: unknown) =>
    customers
      .filter((one) => matches(search as Search, one))
      .map((one) => customerRow(book, one))
      .sort((a, b) => a.remainingDays! - b.remainingDays!)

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
          .sort((a, b) => Number(isOpen(b)) - Number(isOpen(a)) || inTurn(a, b))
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
