/*
 * Defines the pickup and the arrival of device deliveries, returns and recyclings as step objects
 * for a page to run. The order number and, for recyclings, the warehouse type come from the query;
 * the rest of what is shown comes from the loaded order. `send` combines that number with the
 * proof gathered at the place. Arrivals of returns and recyclings start as copies of their pickup
 * and override what differs, so a change to a pickup can reach its arrival as well.
 */
import { api } from '@/api'
import { sameCode } from '@/records/codes'
import { DESTINATIONS, type DeliveryOrder } from '@/records/leasing/deliveryOrder'
import { addressFact, fact, phoneFact } from './contactFacts'
import { ARRIVAL, PICKUP, type DriverStep } from './driverStep'
import { leasedLines, sideBySide, type OrderWithLines } from './orderWithLines'

const CENTRE = 2

/**
 * Picks the number alone out of the query, so other query fields do not slip into a request. A
 * missing number becomes an empty string.
 */
const number = ({ deliveryOrderNum = '' }: { deliveryOrderNum?: string }) => ({ deliveryOrderNum })

/** The two ends of an order: whom to ask there, and where it is. */
const start = ({ fromContactsPhone, fromAddress }: DeliveryOrder) => [
  phoneFact(fromContactsPhone),
  addressFact(fromAddress),
]
const goal = ({ toContactsPhone, toAddress }: DeliveryOrder) => [
  phoneFact(toContactsPhone),
  addressFact(toAddress),
]

/** Recycled devices come from a warehouse, or from the customer. */
const originOf = ({ fromWarehouseId, fromWarehouseName, custName }: DeliveryOrder) =>
  fromWarehouseId ? fromWarehouseName : `客户姓名：${custName ?? ''}`

/**
 * A step counts as done once the order carries its time; a missing or empty time means it is still
 * open.
 */
const isPickedUp = ({ actualPickupTime }: DeliveryOrder) => !!actualPickupTime
const isDelivered = ({ actualDeliveryTime }: DeliveryOrder) => !!actualDeliveryTime

const { deliverGoods, driverCommon, recycleGoods, returnGoods } = api

/** Every leased unit is scanned, at either end. */
const allScanned = { devices: (order: OrderWithLines) => order, scan: 'needed' } as const

export const deliveryPickup: DriverStep<OrderWithLines> = {
  ...allScanned,
  title: '送货取货',
  words: PICKUP,
  // The order and its lines come apart in this answer and have to be joined before `devices` can
  // read them.
  load: (query) => sideBySide(deliverGoods.getDeliverGoodsData(number(query))),
  way: (order) => [order.fromWarehouseName, order.toWarehouseName],
  facts: (order) => [
    fact('出库单号：', order.outboundOrderNum),
    fact('库管员：', order.fromContactsName),
    ...start(order),
    fact('出库时间：', order.outboundTime),
    fact('预计送货时间：', order.planDeliveryTime),
  ],
  // The target is the sending end here and the receiving end on arrival, each with its own
  // door-plate photo group.
  place: (order) => ({ target: order.fromLnglat, doorPlate: order.pickupLnglatPicture }),
  // Nobody signs at this step, so only the number and the position are sent.
  send: (_, { lnglat: pickupLnglat }, query) =>
    deliverGoods.deliverSubmit({ ...number(query), pickupLnglat }),
  isDone: isPickedUp,
}

export const deliveryArrival: DriverStep<OrderWithLines> = {
  ...allScanned,
  title: '送货确认送达',
  words: ARRIVAL,
  load: deliveryPickup.load,
  facts: (order) => [
    fact('目的地：', order.toWarehouseName),
    fact('出库单号：', order.outboundOrderNum),
    fact('联系人：', order.toContactsName),
    ...goal(order),
    fact('出库时间：', order.outboundTime),
    fact('取货时间：', order.actualPickupTime),
  ],
  photos: {
    title: '上传出库单照片：',
    group: (order) => order.deliveryPicture,
    anew: true,
    needed: true,
  },
  document: (query) => ({ route: '/pages/driverManage/components/showPdf', query: number(query) }),
  signer: () => '站长/站长助理签字',
  place: (order) => ({ target: order.toLnglat, doorPlate: order.deliveryLnglatPicture }),
  // The new signature is sent together with the id the order already holds for it. The `!` only
  // satisfies the type checker, so the loaded order has to carry `deliverySignUrl`. The position
  // goes by another name than at pickup.
  send: (order, { signature, lnglat }, query) =>
    deliverGoods.deliverConfirmSubmit({
      ...number(query),
      signBizId: order.deliverySignUrl!,
      signBase64: signature,
      toLngLat: lnglat,
    }),
  isDone: isDelivered,
  // The finished state is read from the detail request, whose answer has the same split shape as
  // the one `load` gets.
  loadDone: (query) => sideBySide(driverCommon.getDeliveryDetail(number(query))),
}

export const returnPickup: DriverStep<OrderWithLines> = {
  ...allScanned,
  title: '退货取货',
  words: PICKUP,
  // This answer already holds the order with its lines, so it is not passed through `sideBySide`.
  load: (query) => returnGoods.getReturnGoodsData(number(query)),
  way: (order) => [order.fromWarehouseName, order.toWarehouseName],
  facts: (order) => [fact('联系人：', order.fromContactsName), ...start(order)],
  photos: {
    title: '上传退货单照片：',
    group: ({ pickupPicture }) => pickupPicture,
    anew: true,
    needed: true,
  },
  signer: () => '送货员签字',
  // Both return steps read the same `targetLngLat`; only the door-plate group tells the two ends
  // apart.
  place: (order) => ({ target: order.targetLngLat ?? '', doorPlate: order.pickupLnglatPicture }),
  send: ({ pickupSignUrl }, { signature, lnglat }, query) =>
    returnGoods.returnSubmit({
      ...number(query),
      signBizId: pickupSignUrl!,
      signBase64: signature,
      resultLngLat: lnglat,
    }),
  isDone: isPickedUp,
}

/**
 * The spread has to stay first, so that the fields below it win. `load`, `way` and `devices` are
 * taken over from the pickup.
 */
export const returnArrival: DriverStep<OrderWithLines> = {
  ...returnPickup,
  title: '退货确认送达',
  words: ARRIVAL,
  // The driver is now at the receiving end, so the contacts come from `goal` instead of `start`.
  facts: (order) => [
    fact('库管员：', order.toContactsName),
    ...goal(order),
    fact('取货时间：', order.actualPickupTime),
  ],
  scan: 'reminded',
  photos: { title: '上传退货单照片：', group: ({ pickupPicture }) => pickupPicture, fixed: true },
  signer: () => '库管员签字',
  place: (order) => ({ target: order.targetLngLat ?? '', doorPlate: order.deliveryLnglatPicture }),
  send: ({ deliverySignUrl }, { signature, lnglat }, query) =>
    returnGoods.returnConfirmSubmit({
      ...number(query),
      signBizId: deliverySignUrl!,
      signBase64: signature,
      resultLngLat: lnglat,
    }),
  isDone: isDelivered,
  loadDone: (query) => driverCommon.getReturnGoodsDetail(number(query)),
}

/**
 * Does not build on `allScanned`, because only the leased lines are listed for scanning.
 */
export const recyclingPickup: DriverStep<OrderWithLines> = {
  title: '回收取货',
  words: PICKUP,
  load: (query) => sideBySide(recycleGoods.geRecycleGoodsData(number(query))),
  devices: leasedLines,
  scan: 'needed',
  // Without a warehouse id the origin reads '客户姓名：' followed by the customer's name, or the label
  // alone if the name is missing.
  way: (order) => [originOf(order), order.toWarehouseName],
  facts: (order) => [fact('联系人：', order.fromContactsName), ...start(order)],
  signer: () => '送货员签字',
  place: deliveryPickup.place,
  send: (order, { signature, lnglat }, query) =>
    recycleGoods.recycleSubmit({
      ...number(query),
      signBizId: order.pickupSignUrl!,
      signBase64: signature,
      pickupLnglat: lnglat,
    }),
  isDone: isPickedUp,
}

/**
 * Keeps the leased lines, the required scan and the route of the pickup. The place is that of a
 * delivery arrival, since both end at `toLnglat`.
 */
export const recyclingArrival: DriverStep<OrderWithLines> = {
  ...recyclingPickup,
  title: '回收确认送达',
  words: ARRIVAL,
  // `warehouseType` is taken from the query, not from the order, so the link to this page has to
  // pass it. A type without an entry in `DESTINATIONS` falls back to '联系人：'.
  facts: (order, { warehouseType }) => [
    fact(DESTINATIONS[warehouseType ?? '']?.contact ?? '联系人：', order.toContactsName),
    ...goal(order),
    fact('取货时间：', order.actualPickupTime),
  ],
  // Type 2 asks for '消洗员签字', otherwise the label is '库管员签字'.
  signer: ({ warehouseType }) => (sameCode(warehouseType, CENTRE) ? '消洗员签字' : '库管员签字'),
  place: deliveryArrival.place,
  send: (order, { signature, lnglat }, query) =>
    recycleGoods.recycleConfirmSubmit({
      ...number(query),
      signBizId: order.deliverySignUrl!,
      signBase64: signature,
      toLngLat: lnglat,
    }),
  isDone: isDelivered,
  loadDone: (query) => sideBySide(driverCommon.getRecoveryDetail(number(query))),
}
