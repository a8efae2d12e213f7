import { paged, type Area } from '../core.ts'
import { saleOrderView } from './deviceViews.ts'
import { leasingHandlers } from './handlers.ts'
import type { SaleOrder } from './tables.ts'

interface RequestFilter {
  custName?: string
  deliveryPointId?: string
  requestStatusList?: string[]
  pageNum?: number
  pageSize?: number
}

/**
 * Stock and sale requests.
 * Of the book: `takeOut` and `putBack` (a delivery point's devices), `takeIn`, `disinfectRefusal` and `disinfect` (a centre's
 * units), `request`, `cancel`, `returnRefusal`, `returnDevices`, `arriveBack` (the adapter confirms a return), `collect`;
 * `movements` is the history. The office reviews requests when a warehouse keeper looks at them.
 */
export const warehouseWork: Area = (world) => {
  const { book, onSale } = leasingHandlers(world)

  const list = (isReturn: boolean, filter: RequestFilter) => {
    const { custName = '', deliveryPointId, requestStatusList } = filter
    const fits = (order: SaleOrder) =>
      Boolean(order.returnOf) === isReturn &&
      book.customer(order.custId)!.info.custName.includes(custName) &&
      (!deliveryPointId || order.deliveryPointId === deliveryPointId) &&
      (!requestStatusList || requestStatusList.includes(order.requestStatus))
    const { rows, ...answer } = paged(book.saleOrders.filter(fits), filter)
    return { ...answer, rows: rows.map((order) => saleOrderView(book, order)) }
  }

  return {
    'POST /assistive/saleOrder/getAppRequestList': ({ body, user }) => {
      if (user.roles.some(({ roleKey }) => roleKey === 'ckgly')) book.officeReviews()
      return list(false, body)
    },
    'POST /assistive/saleOrder/getFallbackOrderList': ({ body }) => list(true, body),
    'POST /assistive/saleOrder/cancelSysSaleOrder': onSale((order) => book.cancel(order)),
  }
}
