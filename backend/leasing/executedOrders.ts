/*
 * Looks up work orders with their customer, advice, devices and files, writes the sales document,
 * and takes the exchange of bought devices. The views are put together from the order's lines,
 * joined with products and units; `replaced` holds what was exchanged and is kept apart from the
 * lines. An exchange is the only change made to the book here, and `book.replace` carries it out.
 */
import type { BoughtDevice } from '../../src/records/leasing/leaseDevice.ts'
import { fail, ok, type Area } from '../core.ts'
import { bizFile, fileStore } from '../files.ts'
import { orderCustomer } from './customerViews.ts'
import { unitDetail } from './deviceViews.ts'
import { leasingHandlers, readList } from './handlers.ts'
import { categoryOf, isLeased, product, productCard } from './products.ts'
import { salesSheet } from './salesSheet.ts'
import type { Line, WorkOrder } from './tables.ts'

/** Each line names the order. */
interface Replacement {
  workOrderId: string
  astProductId: string
  /**
   * Arrives as text and is turned into a number before it reaches the book.
   */
  num: string
  /** 2 returned, 3 handed out for it. */
  replaceType: 2 | 3
}

/** Orders that are over, as they are looked up: what was advised, handed over or taken back, and the sales order. */
export const executedOrders: Area = (world) => {
  const { book, does, onOrder, showOrder } = leasingHandlers(world)
  const store = world.use(fileStore)

  // `replaceType` is null for a line of the order itself and 2 or 3 for one that was exchanged, so
  // both can stand in one list.
  const bought = (order: WorkOrder, { astProductId, num }: Line, replaceType?: number): BoughtDevice => ({
    ...product(astProductId)!,
    num,
    custId: order.custId,
    replaceType: replaceType ?? null,
  })
  const units = ({ lines }: WorkOrder) =>
    lines.flatMap(({ nuiqueCode, startDate = '', endDate = '' }) => {
      const unit = book.unit(nuiqueCode)
      // Dates come from the order's line, not from the unit, and are cut to the day: "2024-05-01
      // 08:00:00" becomes "2024-05-01". A missing date stays an empty text.
      return unit
        ? [{ ...unitDetail(unit), startDate: startDate.slice(0, 10), endDate: endDate.slice(0, 10) }]
        : []
    })
  // Entries with `choose` set are left out. The rest is split by category into leased and bought,
  // so calling it with true and with false puts no entry into both lists.
  const advice = ({ advice }: WorkOrder, lease: boolean) =>
    advice
      .filter(({ astId, choose }) => !choose && isLeased(astId) === lease)
      .map((one) => ({ ...one, astName: categoryOf(one.astId)!.astName }))

  return {
    'POST /assistive/allo/queryConfigureWorkPage': showOrder((order) => ({
      bizCustomerVo: orderCustomer(book, order),
      buys: advice(order, false),
      leases: advice(order, true),
      bizFileVos: store.group(order.workOrderId).map(bizFile),
    })),
    'GET /assistive/allo/getCustByWorkOrderId/:workOrderId': showOrder((order) => orderCustomer(book, order)),
    'GET /assistive/allo/queryAssistiveBuyList/:workOrderId': showOrder((order) => [
      ...order.lines.filter(({ astType }) => astType === 1).map((line) => bought(order, line)),
      ...(order.replaced ?? []).map((line) => bought(order, line, line.replaceType)),
    ]),
    'GET /assistive/allo/queryAssistiveLeaseList/:workOrderId': showOrder(units),
    'POST /assistive/allo/queryRecyclingWorkPage': showOrder((order) => ({
      bizCustomerVo: orderCustomer(book, order),
      bizAssistiveOrderDtos: units(order),
    })),

    /** The document is written anew each time. */
    'POST /assistive/orderPrint/print': ({ body }) => {
      // The body is a list and only its first entry is read. An empty list finds no order and ends
      // in the same failure as an order that is not a configuration.
      const order = book.workOrder((body as { workOrderId?: string }[])[0]?.workOrderId)
      if (order?.workOrderType !== '2') return fail('该工单没有电子销售单')
      const group = `${order.workOrderId}7`
      // The old document is removed before the new one is added, so the group holds a single one.
      // The added 7 keeps it apart from the order's other files, which are grouped under the plain
      // order id.
      store.removeGroup(group)
      return ok({ url: store.add(group, '电子销售单 1&2.pdf', salesSheet(book, order)).url })
    },

    /** What a bought device can be exchanged for. */
    'POST /assistive/allo/requisitionListByAstId': ({ body }) => {
      const { astId, astProductId } = body as { astId?: string; astProductId?: string }
      const card = productCard(astId)
      // The card is found by category alone and then given the requested `astProductId`, which
      // overrides the card's own.
      return card ? ok({ buy: [{ ...card, astProductId }] }) : fail('该辅具不能更换')
    },
    'GET /assistive/allo/verifyReplaceAssistive/:workOrderId': onOrder(({ replaced }) =>
      replaced ? '该工单已更换过辅具' : undefined,
    ),
    'POST /assistive/allo/replaceAssistive': does<{ params?: string }>(({ params }) => {
      const lines = readList<Replacement>(params)
      // The first line decides the order for the whole exchange; the ids in the other lines are
      // not read. An empty list finds no order and is refused.
      const order = book.workOrder(lines[0]?.workOrderId)
      if (!order) return '请填写退换货数量'
      // Only bought devices can be exchanged, hence the fixed type 1. A line without `replaceType`
      // counts as returned: `num` "2" alone becomes 2 pieces of type 2.
      return book.replace(
        order,
        lines.map(({ astProductId = '', num, replaceType = 2 }) => ({
          astType: 1,
          astProductId,
          num: Number(num),
          replaceType,
        })),
      )
    }),
  }
}
