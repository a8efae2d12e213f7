/*
 * Prepares and books configurations, and raises a sale request for the devices of one. The form's
 * lines arrive as text, are read by `readList` and turned by `toLine` into the book's own shape
 * before they are checked. A request can follow only on an order that exists, must list the same
 * devices and leaves its number on that order.
 */
import { at, fail, ok, type Area } from '../core.ts'
import { product } from './products.ts'
import { leasingHandlers, readList } from './handlers.ts'
import { warehouse, warehouses } from './places.ts'
import type { Customer, Line } from './tables.ts'

/** Customers who live farther from every delivery point have none. */
const REACH = 2500

/**
 * Distance is the straight line between two spots. A point 1500 away on one axis and 2000 on the
 * other is exactly 2500 away, which is already out of reach.
 */
function deliveryPointOf({ spot: [x, y] }: Customer) {
  const distance = ({ spot }: (typeof warehouses)[number]) => Math.hypot(spot[0] - x, spot[1] - y)
  // `filter` makes a new array, so sorting leaves the shared `warehouses` in their order. Without
  // any point `nearest` is undefined and the answer null.
  const [nearest] = warehouses
    .filter(({ kind }) => kind === 'point')
    .sort((a, b) => distance(a) - distance(b))
  return nearest && distance(nearest) < REACH ? nearest : null
}

interface OrderedLine {
  astType: number
  astProductId: string | number
  number: number | string
  astSubId: string
  startDate: string
  endDate: string
  serviceType: number | string
}

interface NewOrder {
  appointTime?: string
  deliveryPointId?: string
  receivingOrderId?: string
  saleRemark?: string
  bizAlloInfos?: string
}

interface NewRequest {
  deliveryPointId?: string
  params?: string
}

/** New configurations with their devices, and the sale requests that they raise. */
export const configurations: Area = (world) => {
  const { book, onCustomer, onOrder, showOrder } = leasingHandlers(world)

  // Form values may be numbers or text, hence the conversions. A quantity that cannot be read
  // becomes NaN, which `isOffered` turns down because NaN > 0 is false.
  const toLine = (line: Partial<OrderedLine>): Line => ({
    astType: Number(line.astType) as Line['astType'],
    astProductId: String(line.astProductId),
    num: Number(line.number),
    nuiqueCode: book.unitByLease(line.astSubId)?.nuiqueCode,
    startDate: line.startDate,
    endDate: line.endDate,
  })
  const isOffered = ({ astProductId, num }: Line) => Boolean(product(astProductId)) && num > 0

  /** Products with their quantities, to compare. */
  const listed = (lines: Line[]) =>
    lines
      .map(({ astType, astProductId, num }) => `${astType} ${astProductId} ${num}`)
      .sort()
      .join()

  return {
    'GET /assistive/warehouse/getByCustId': ({ query }) => {
      const customer = book.customer(query.custId)
      return customer ? ok(deliveryPointOf(customer)) : fail('客户不存在')
    },

    /** What the customer ordered online; the adapter confirms it. */
    'POST /assistive/orderCreate/selectAppointmentDetailList': ({ body }) => {
      const { onlineAppointId } = body as { onlineAppointId?: string }
      // Orders with a `receivingOrderId` are left out of the booked lists in `bookings.ts`; here
      // they are found by it.
      const order = book.workOrders.find((one) => one.receivingOrderId === String(onlineAppointId))
      if (!order) return fail('该预约单不存在或已确认')
      // Only lines of type 2 get a period, from the visit until `at(90)`; the others carry null.
      return ok({
        appointTime: order.appointTime,
        onlineCustAppointmentDetailDtoList: order.lines.map(({ astType, astProductId, num }) => ({
          astId: product(astProductId)!.astId,
          astProductId,
          num,
          startDate: astType === 2 ? order.appointTime : null,
          endDate: astType === 2 ? at(90) : null,
        })),
      })
    },

    'POST /assistive/orderCreate/addOrder': onCustomer<NewOrder>((customer, body) => {
      const { appointTime = '', deliveryPointId, receivingOrderId, saleRemark, bizAlloInfos } = body
      if (warehouse(deliveryPointId)?.kind !== 'point') return '请选择配送点'
      const ordered = readList<OrderedLine>(bizAlloInfos)
      const lines = ordered.map(toLine)
      // `every` is true for an empty list, so the length is checked by itself. It also guards
      // `ordered[0]` below.
      if (!lines.length || !lines.every(isOffered)) return '请选择辅具'
      // The first line speaks for the whole order; other values further down are ignored.
      const serviceType = String(ordered[0]!.serviceType)
      return book.bookVisit(customer, '2', appointTime, { lines, serviceType, saleRemark, receivingOrderId })
    }),

    'POST /assistive/workOrder/getConfigWorkOrder': showOrder(({ custId }) => {
      const { custName, documentNum } = book.customer(custId)!.info
      return { custId, custName, documentNum }
    }),
    'POST /assistive/saleOrder/getAlloOrder': showOrder(({ lines, serviceType }) =>
      lines.map(({ astType, astProductId, num }) => ({
        ...product(astProductId)!,
        astType: String(astType),
        serviceType,
        num,
      })),
    ),
    /** The request is bound to its configuration. */
    'POST /assistive/saleOrder/createSaleOrderAndAddAssistive': onOrder<NewRequest>(
      (order, { deliveryPointId = '', params }) => {
        // The number stored at the end of this handler is what blocks a second request.
        if (order.saleOrderNum) return '该工单已申请辅具，请勿重复提交'
        if (order.serviceType === '2') return '续租无需申请辅具'
        const lines = readList<OrderedLine>(params).map(toLine)
        // Sorting makes the sequence of lines irrelevant, but not their split: one line of 2
        // differs from two lines of 1. Dates are not compared.
        if (listed(lines) !== listed(order.lines)) return '申请的辅具与配置单不一致'
        const { custId, serviceType } = order
        const refusal = book.request({ custId, serviceType, deliveryPointId, lines })
        // This relies on `request` putting the new sale order at the front, so it must be read
        // right after success, before another one is added.
        if (!refusal) order.saleOrderNum = book.saleOrders[0]!.saleOrderNum
        return refusal
      },
    ),
  }
}
