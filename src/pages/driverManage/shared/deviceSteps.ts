import { api } from '@/api'
import { sameCode } from '@/records/codes'
import {
  DESTINATIONS,
  type DeliveryDetail,
  type DeliveryOrder,
  type ReturnDetail,
} from '@/records/leasing/deliveryOrder'
import { addressFact, fact, phoneFact } from './contactFacts'
import { ARRIVAL, PICKUP, type DriverStep } from './driverStep'

const CENTRE = 2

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
export const originOf = ({ fromWarehouseId, fromWarehouseName, custName }: DeliveryOrder) =>
  fromWarehouseId ? fromWarehouseName : `客户姓名：${custName ?? ''}`

const isPickedUp = ({ actualPickupTime }: DeliveryOrder) => !!actualPickupTime
const isDelivered = ({ actualDeliveryTime }: DeliveryOrder) => !!actualDeliveryTime

/** Deliveries and recyclings nest the order within the answer. */
const nested = {
  devices: ({ deliveryOrderDetailVo }: DeliveryDetail) => deliveryOrderDetailVo ?? {},
  scan: 'needed',
} as const

const { deliverGoods, recycleGoods, returnGoods } = api

export const deliveryPickup: DriverStep<DeliveryDetail> = {
  ...nested,
  title: '送货取货',
  words: PICKUP,
  load: (query) => deliverGoods.getDeliverGoodsData(number(query)),
  way: ({ deliveryWorkOrderDeliveryVo: order }) => [order.fromWarehouseName, order.toWarehouseName],
  facts: ({ deliveryWorkOrderDeliveryVo: order }) => [
    fact('出库单号：', order.outboundOrderNum),
    fact('库管员：', order.fromContactsName),
    ...start(order),
    fact('出库时间：', order.outboundTime),
    fact('预计送货时间：', order.planDeliveryTime),
  ],
  place: ({ deliveryWorkOrderDeliveryVo: order }) => ({
    target: order.fromLnglat,
    doorPlate: order.pickupLnglatPicture,
  }),
  send: (_, { lnglat: pickupLnglat }, query) =>
    deliverGoods.deliverSubmit({ ...number(query), pickupLnglat }),
  isDone: ({ deliveryWorkOrderDeliveryVo: order }) => isPickedUp(order),
}

export const deliveryArrival: DriverStep<DeliveryDetail> = {
  ...nested,
  title: '送货确认送达',
  words: ARRIVAL,
  load: deliveryPickup.load,
  facts: ({ deliveryWorkOrderDeliveryVo: order }) => [
    fact('目的地：', order.toWarehouseName),
    fact('出库单号：', order.outboundOrderNum),
    fact('联系人：', order.toContactsName),
    ...goal(order),
    fact('出库时间：', order.outboundTime),
    fact('取货时间：', order.actualPickupTime),
  ],
  photos: {
    title: '上传出库单照片：',
    group: ({ deliveryWorkOrderDeliveryVo: order }) => order.deliveryPicture,
    anew: true,
    needed: true,
  },
  document: (query) => ({ route: '/pages/driverManage/components/showPdf', query: number(query) }),
  signer: () => '站长/站长助理签字',
  place: ({ deliveryWorkOrderDeliveryVo: order }) => ({
    target: order.toLnglat,
    doorPlate: order.deliveryLnglatPicture,
  }),
  send: ({ deliveryWorkOrderDeliveryVo: order }, { signature, lnglat }, query) =>
    deliverGoods.deliverConfirmSubmit({
      ...number(query),
      signBizId: order.deliverySignUrl!,
      signBase64: signature,
      toLngLat: lnglat,
    }),
  isDone: ({ deliveryWorkOrderDeliveryVo: order }) => isDelivered(order),
}

export const returnPickup: DriverStep<ReturnDetail> = {
  title: '退货取货',
  words: PICKUP,
  load: (query) => returnGoods.getReturnGoodsData(number(query)),
  way: (order) => [order.fromWarehouseName, order.toWarehouseName],
  facts: (order) => [fact('联系人：', order.fromContactsName), ...start(order)],
  devices: (order) => order,
  scan: 'needed',
  photos: {
    title: '上传退货单照片：',
    group: ({ pickupPicture }) => pickupPicture,
    anew: true,
    needed: true,
  },
  signer: () => '送货员签字',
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

export const returnArrival: DriverStep<ReturnDetail> = {
  ...returnPickup,
  title: '退货确认送达',
  words: ARRIVAL,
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
}

export const recyclingPickup: DriverStep<DeliveryDetail> = {
  ...nested,
  title: '回收取货',
  words: PICKUP,
  load: (query) => recycleGoods.geRecycleGoodsData(number(query)),
  way: ({ deliveryWorkOrderDeliveryVo: order }) => [originOf(order), order.toWarehouseName],
  facts: ({ deliveryWorkOrderDeliveryVo: order }) => [
    fact('联系人：', order.fromContactsName),
    ...start(order),
  ],
  signer: () => '送货员签字',
  place: deliveryPickup.place,
  send: ({ deliveryWorkOrderDeliveryVo: order }, { signature, lnglat }, query) =>
    recycleGoods.recycleSubmit({
      ...number(query),
      signBizId: order.pickupSignUrl!,
      signBase64: signature,
      pickupLnglat: lnglat,
    }),
  isDone: deliveryPickup.isDone,
}

export const recyclingArrival: DriverStep<DeliveryDetail> = {
  ...recyclingPickup,
  title: '回收确认送达',
  words: ARRIVAL,
  facts: ({ deliveryWorkOrderDeliveryVo: order }, { warehouseType }) => [
    fact(DESTINATIONS[warehouseType ?? '']?.contact ?? '联系人：', order.toContactsName),
    ...goal(order),
    fact('取货时间：', order.actualPickupTime),
  ],
  signer: ({ warehouseType }) => (sameCode(warehouseType, CENTRE) ? '消洗员签字' : '库管员签字'),
  place: deliveryArrival.place,
  send: ({ deliveryWorkOrderDeliveryVo: order }, { signature, lnglat }, query) =>
    recycleGoods.recycleConfirmSubmit({
      ...number(query),
      signBizId: order.deliverySignUrl!,
      signBase64: signature,
      toLngLat: lnglat,
    }),
  isDone: deliveryArrival.isDone,
}
