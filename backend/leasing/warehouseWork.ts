/*
 * Answers the requests about units in stock and about sale requests, as a thin layer over the
 * book. A handler reads the body, looks up the lines, units or order it names and hands them to a
 * method of the book, which does the move or refuses it. The functions given to `does` return a
 * text when something stands against the work and nothing when it is done. The lists go the other
 * way: they filter and sort the book's records first, cut out a page and build views for the rows
 * of that page alone.
 */
import type { StockLine } from '../../src/records/leasing/stockLine.ts'
import { fail, newestFirst, ok, paged, type Area } from '../core.ts'
import { fileIdOf, fileStore } from '../files.ts'
import { orderedDevices, saleLine, saleOrderView, unitDetail, unitRow } from './deviceViews.ts'
import { leasingHandlers, readList } from './handlers.ts'
import type { SaleOrder } from './tables.ts'

interface RequestFilter {
  custName?: string
  deliveryPointId?: string
  requestStatusList?: string[]
  pageNum?: number
  pageSize?: number
}

interface StockBody {
  params?: string
  warehouseId?: string
  disinfectId?: string
  nuiqueCode?: string
  operateStatus?: string | number
  assistiveLeaseId?: string
  fileDtoList?: { fileDtoList: { url: string }[] }
}

/**
 * Stock and sale requests.
 * Of the book: `takeOut` and `putBack` (a delivery point's devices), `takeIn`, `disinfectRefusal` and `disinfect` (a centre's
 * units), `request`, `cancel`, `returnRefusal`, `returnDevices`, `arriveBack` (the adapter confirms a return), `collect`;
 * `movements` is the history. The office reviews requests when a warehouse keeper looks at them.
 */
export const warehouseWork: Area = (world) => {
  const { book, does, onSale } = leasingHandlers(world)
  const files = world.use(fileStore)

  // Turns a method of the book into a handler, so that taking out and putting back read their
  // lines in the same way. The method is passed without its object, so it must not depend on
  // `this`.
  const atPoint = (move: typeof book.takeOut) =>
    does<StockBody>(({ params }) => {
      // The lines arrive as text in `params`; `num` is made a number because the amount may come
      // as text.
      const lines = readList<StockLine & { astProductId: string; warehouseId: string }>(params)
      // The first line's warehouse counts for the whole move, so a request must not mix
      // warehouses. Without lines it is an empty text.
      return move(
        lines[0]?.warehouseId ?? '',
        lines.map(({ astType = 1, astProductId = '', operateNum, nuiqueCode }) => ({
          astType,
          astProductId,
          num: Number(operateNum),
          nuiqueCode,
        })),
      )
    })

  const list = (isReturn: boolean, filter: RequestFilter) => {
    const { custName = '', deliveryPointId, requestStatusList } = filter
    // An order that names no customer in the book counts as nameless and is found only while no
    // name is searched. A missing status list filters nothing, whereas an empty one lets no order
    // through.
    const fits = (order: SaleOrder) =>
      Boolean(order.returnOf) === isReturn &&
      (book.customer(order.custId)?.info.custName ?? '').includes(custName) &&
      (!deliveryPointId || order.deliveryPointId === deliveryPointId) &&
      (!requestStatusList || requestStatusList.includes(order.requestStatus))
    // `filter` has made a new array, so sorting it leaves the order of the book's own list alone.
    const found = book.saleOrders.filter(fits).sort(newestFirst(({ requestTime }) => requestTime))
    const { rows, ...answer } = paged(found, filter)
    return { ...answer, rows: rows.map((order) => saleOrderView(book, order)) }
  }

  return {
    'POST /assistive/saleOrder/getAppRequestList': ({ body, user }) => {
      // This has to come before the list is read, so that what the review changes already shows in
      // this answer.
      if (user.roles.some(({ roleKey }) => roleKey === 'ckgly')) book.officeReviews()
      return list(false, body)
    },
    'POST /assistive/saleOrder/getFallbackOrderList': ({ body }) => list(true, body),
    'POST /assistive/saleOrder/getRequisition': ({ body }) => {
      const { custName = '', deliveryPointId } = body as RequestFilter
      // A configuration needs its sale order at '8' before devices can be handed over, and signing
      // out sets it to '10'. Taking both keeps an order in this list after the visit.
      const collected = book.saleOrders.filter(
        (order) =>
          ['8', '10'].includes(order.requestStatus) &&
          (book.customer(order.custId)?.info.custName ?? '').includes(custName) &&
          (!deliveryPointId || order.deliveryPointId === deliveryPointId),
      )
      const { rows, ...answer } = paged(collected.sort(newestFirst(({ collectTime }) => collectTime)), body)
      // `createTime` stands after the spread, so the time of collection replaces what the view may
      // hold under that name.
      return {
        ...answer,
        rows: rows.map((order) => ({
          ...saleOrderView(book, order),
          createTime: order.collectTime,
          bizRequisitionVoList: order.lines.map((line) => ({
            ...saleLine(book, line),
            receiveNum: line.num,
          })),
        })),
      }
    },
    'POST /assistive/allo/operationDetail': ({ body }) =>
      paged(
        book.movements.filter(({ warehouseId }) => warehouseId === String((body as StockBody).warehouseId)),
        body,
      ),

    'POST /assistive/allo/requisitionList': () => ok(orderedDevices(book, book.takenOut)),
    'POST /assistive/allo/outbound': atPoint(book.takeOut),
    'POST /assistive/allo/returnWarehouse': atPoint(book.putBack),

    'POST /assistive/allo/queryLease': ({ body }) => {
      const { disinfectId, nuiqueCode = '', operateStatus } = body as StockBody
      // The status may come as number or text: 5 and '5' find the same units. Part of a code is
      // enough, and without a code each unit of that status fits.
      const found = book.units.filter(
        (unit) =>
          unit.operateStatus === String(operateStatus) &&
          unit.nuiqueCode.includes(nuiqueCode) &&
          (!disinfectId || unit.warehouseId === disinfectId),
      )
      return ok(found.map(unitRow))
    },
    'POST /assistive/allo/getAwaitingDisinfect': does<StockBody>(({ disinfectId = '', nuiqueCode }) =>
      book.disinfectRefusal(disinfectId, book.unit(nuiqueCode)),
    ),
    'POST /assistive/allo/warehousing': does<StockBody>(({ params }) => {
      const lines = readList<{ nuiqueCode: string; disinfectId: string }>(params)
      // Codes that the book does not know drop out here, so `takeIn` gets real units only. The
      // centre is again that of the first line.
      const units = lines.flatMap(({ nuiqueCode }) => book.unit(nuiqueCode) ?? [])
      return book.takeIn(lines[0]?.disinfectId ?? '', units)
    }),
    'GET /assistive/allo/getLeaseDetail/:id': ({ params }) => {
      const unit = book.unitByLease(params.id)
      return unit ? ok(unitDetail(unit)) : fail('没有找到该辅具')
    },
    'POST /assistive/allo/uploadDisinfectPhoto': async ({ form }) => {
      const file = await files.addUpload(form, 'disinfection')
      return file ? ok({ url: file.url, name: file.filename }) : fail('没有收到照片')
    },
    'POST /assistive/allo/editLeaseStatus': does<StockBody>(({ assistiveLeaseId, fileDtoList }) => {
      const unit = book.unitByLease(assistiveLeaseId)
      if (!unit) return '没有找到该辅具'
      // This check comes before `disinfect`, so that a unit without photos keeps its state.
      if (!fileDtoList?.fileDtoList.length) return '需上传消毒过程照片后提交！'
      const refusal = book.disinfect(unit)
      if (refusal) return refusal
      // The photos are tied to the unit only once the book has accepted the work; after a refusal
      // they stay unattached. Each url has to be that of a stored file, as the upload route
      // returns it.
      for (const { url } of fileDtoList.fileDtoList) files.get(fileIdOf(url))!.bizId = unit.leaseId
    }),

    'POST /assistive/saleOrder/cancelSysSaleOrder': onSale((order) => book.cancel(order)),
  }
}
