/*
 * Turns a delivery of the book into the records a driver sees: the two ends of the trip, its
 * times, and the devices carried. `endOf` resolves each end to a name, address, contact and
 * position, `deliveryOrder` builds the trip from both, and `deliveryLines` splits the load into
 * bought and leased devices. `deliveryDetail` puts the two side by side. Nothing here changes the
 * book.
 */
import type { DeliveryDetail, DeliveryLines, DeliveryOrder } from '../../src/records/leasing/deliveryOrder.ts'
import type { World } from '../core.ts'
import { places } from '../map.ts'
import type { Book } from './events.ts'
import { saleLine } from './deviceViews.ts'
import { nameOf, warehouse } from './places.ts'
import type { Delivery } from './tables.ts'

/** At a customer's the adapter is there to talk to. */
const ADAPTER = { contact: '陈立', phone: '13800000005' }

function endOf(world: World, book: Book, place: Delivery['from']) {
  // The presence of the key `custId` decides, not its value, so a place must carry either `custId`
  // or `warehouseId`. A customer's id must be known to the book.
  const customer = 'custId' in place && book.customer(place.custId)!
  // At a customer's the address and position are the customer's, but the contact is the adapter. A
  // warehouse supplies its own contact.
  const { warehouseName, kind, address, spot, contact, phone } = customer
    ? { warehouseName: '', kind: 'home', address: customer.info.address, spot: customer.spot, ...ADAPTER }
    : warehouse((place as { warehouseId: string }).warehouseId)!
  return {
    name: nameOf({ kind, warehouseName }),
    address,
    contact,
    phone,
    lnglat: world.use(places).textOf(spot),
  }
}

/** What a driver carries, from where to where. */
export function deliveryOrder(world: World, book: Book, delivery: Delivery): DeliveryOrder {
  const { deliveryOrderNum, from, toWarehouseId, planTime, outboundTime } = delivery
  // The goal is a warehouse in each case; only the start can be a customer's home.
  const [start, goal] = [endOf(world, book, from), endOf(world, book, { warehouseId: toWarehouseId })]
  // Ids under which the proofs are filed: part 1 of PS31 is "PS311". Parts 1 to 6 are used below
  // and 7 by the outbound sheet in `drivers.ts`, so a new kind of proof needs another number.
  const group = (part: number) => `${deliveryOrderNum}${part}`
  // `targetLngLat` is where the driver must go next: the start while the status is 0 or 1, the
  // goal from 2 on, when the load has been picked up. A planned pickup time is given only for a
  // pickup at a customer's.
  return {
    deliveryOrderNum,
    outboundOrderNum: deliveryOrderNum.replace('PS', 'CK'),
    fromWarehouseId: 'custId' in from ? null : from.warehouseId,
    fromWarehouseName: start.name,
    fromAddress: start.address,
    fromContactsName: start.contact,
    fromContactsPhone: start.phone,
    fromLnglat: start.lnglat,
    toWarehouseName: goal.name,
    toAddress: goal.address,
    toContactsName: goal.contact,
    toContactsPhone: goal.phone,
    toLnglat: goal.lnglat,
    toWarehouseType: warehouse(toWarehouseId)!.kind === 'centre' ? 2 : 1,
    targetLngLat: delivery.status < 2 ? start.lnglat : goal.lnglat,
    custName: 'custId' in from ? book.customer(from.custId)!.info.custName : '',
    outboundTime,
    planDeliveryTime: planTime,
    planPickupTime: 'custId' in from ? planTime : '',
    actualPickupTime: delivery.actualPickupTime,
    actualDeliveryTime: delivery.actualDeliveryTime,
    workOrderStatus: book.isClosed(delivery) ? 1 : 2,
    overTip: '',
    pickupPicture: group(1),
    pickupSignUrl: group(2),
    pickupLnglatPicture: group(3),
    deliveryPicture: group(4),
    deliverySignUrl: group(5),
    deliveryLnglatPicture: group(6),
  }
}

export function deliveryLines(book: Book, { lines }: Pick<Delivery, 'lines'>): DeliveryLines {
  // `saleLine` sets `nuiqueCode` only when the book finds the unit, and the second filter relies
  // on that. A line that is not of type 1 and has no known unit therefore appears in neither list.
  const shown = lines.map((line) => saleLine(book, line))
  return {
    deliveryOrderDetailAssistiveBuyDtoList: shown
      .filter(({ astType }) => astType === 1)
      .map(({ number: showNumber, ...line }) => ({ ...line, showNumber })),
    deliveryOrderDetailAssistiveLeaseDtoList: shown.filter(
      (line): line is typeof line & { nuiqueCode: string; productSerial: string } => !!line.nuiqueCode,
    ),
  }
}

/** Returns are answered flat: `{ ...deliveryOrder(…), ...deliveryLines(…) }`. */
export const deliveryDetail = (world: World, book: Book, delivery: Delivery): DeliveryDetail => ({
  deliveryWorkOrderDeliveryVo: deliveryOrder(world, book, delivery),
  deliveryOrderDetailVo: deliveryLines(book, delivery),
})
