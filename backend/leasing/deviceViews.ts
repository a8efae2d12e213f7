/*
 * Builds the views of devices that the other modules share: a single unit, the devices of an
 * order, one line of a sale, and a whole sale order with its returns. Each view joins a record of
 * the book with its product, and where needed with the warehouse and the unit. The product ids in
 * units and lines must therefore be known to `product`. The functions only read, so they can be
 * called in any order.
 */
import type { LeasedDevice } from '../../src/records/leasing/leaseDevice.ts'
import type { OrderedDevices, ProductCard } from '../../src/records/leasing/productCard.ts'
import type { SaleOrder as SaleOrderRecord, SaleOrderLine } from '../../src/records/leasing/saleOrder.ts'
import type { Book } from './events.ts'
import { warehouse } from './places.ts'
import { product, productCard } from './products.ts'
import type { Line, SaleOrder, Unit } from './tables.ts'

/** A unit in a list. Looked up alone it has `astSubId` in place of `assistiveLeaseId`: see `unitDetail`. */
export function unitRow(unit: Unit): Omit<LeasedDevice, 'astSubId'> {
  // `custId` is taken out so that it does not reach the answer through `rest`. A unit without
  // lease dates shows empty texts.
  const { leaseId, custId: _custId, startDate = '', endDate = '', ...rest } = unit
  const { astId, astName, brand, model, spec } = product(unit.astProductId)!
  return {
    ...rest,
    assistiveLeaseId: leaseId,
    astId,
    astName,
    brand,
    model,
    spec,
    astType: '2',
    warehouseName: warehouse(unit.warehouseId)?.warehouseName ?? '',
    zoneId: '310106',
    startDate,
    endDate,
  }
}

export function unitDetail(unit: Unit) {
  // The same value under another key: `assistiveLeaseId` is removed, not kept beside `astSubId`.
  const { assistiveLeaseId: astSubId, ...rest } = unitRow(unit)
  return { ...rest, astSubId }
}

/** Devices of an order as cards and units. */
export function orderedDevices(book: Book, lines: Line[]): OrderedDevices {
  const cards = lines
    .filter(({ astType }) => astType === 1)
    .map(({ astProductId, num }): ProductCard => {
      // The card is looked up by category and product together, so that it shows the product
      // ordered and not just one of its category.
      const card = productCard(product(astProductId)!.astId, astProductId)!
      return { ...card, number: num }
    })
  const units = lines.flatMap(({ nuiqueCode, startDate, endDate }) => {
    const unit = book.unit(nuiqueCode)
    // The dates of the line replace those of the unit, so an order shows its own lease period even
    // if the unit has other dates by now. A line whose unit is not found adds nothing.
    return unit ? [{ ...unitDetail(unit), startDate, endDate } as LeasedDevice] : []
  })
  return { buy: cards, lease: units }
}

export function saleLine(book: Book, { astType, astProductId, num, nuiqueCode }: Line): SaleOrderLine {
  const { astName, brand, model, spec, unit: unitName } = product(astProductId)!
  const unit = book.unit(nuiqueCode)
  // For a line without a known unit this is undefined, and spreading it adds no keys at all.
  // `deliveryLines` tells leased devices by that.
  const leased = unit && { nuiqueCode, productSerial: unit.productSerial, astSubId: unit.leaseId }
  return { astType, astProductId, astName, brand, model, spec, number: num, unit: unitName, ...leased }
}

/** A sale order or a return. What was returned of an order stands among its lines, with reason and state. */
export function saleOrderView(book: Book, order: SaleOrder): SaleOrderRecord {
  const { custId, serviceType, deliveryPointId, requestStatus, requestTime, saleOrderNum, returnOf } = order
  const { custName = '样品', documentNum = '' } = book.customer(custId)?.info ?? {} // samples are for nobody yet
  const returned = (one: SaleOrder) =>
    one.lines.map((line) => ({
      ...saleLine(book, line),
      returnOrderRequestStatus: one.requestStatus,
      fallbackReason: one.fallbackReason,
    }))
  // A return shows just its own lines. An order shows what is left of it and then the lines of its
  // returns. If 3 pieces are left and one return holds 2, the view has two lines: 3 with a null
  // return state, and 2 with the state and reason of that return.
  const returns = returnOf ? [order] : book.returnsOf(order)
  const left = returnOf ? [] : book.linesLeft(order)
  const kept = left.map((line) => ({ ...saleLine(book, line), returnOrderRequestStatus: null }))
  // The same list is answered under two keys below, so a change to one of its lines shows in both.
  const lines = [...kept, ...returns.flatMap(returned)]
  return {
    saleOrderNum,
    fallbackSaleOrderNum: returnOf,
    custId,
    custName,
    documentNum,
    serviceType,
    deliveryPointId,
    deliveryPointName: warehouse(deliveryPointId)!.warehouseName,
    requestStatus,
    requestTime,
    createTime: requestTime,
    sysSaleAssistives: lines,
    sysSaleInfoTotal: lines,
    deliveryPicture: `${saleOrderNum}1`,
    deliverySignUrl: `${saleOrderNum}2`,
  }
}
