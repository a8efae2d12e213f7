import { sameCode } from '@/records/codes'
import { DESTINATIONS, type DeliveryOrder } from '@/records/leasing/deliveryOrder'
import { addressFact, fact, phoneFact } from '../shared/contactFacts'
import type { Cards } from './orderCard'

const outbound = ({ outboundOrderNum }: DeliveryOrder) => fact('出库单号：', outboundOrderNum)
const way = (order: DeliveryOrder): [string, string] => [order.fromWarehouseName, order.toWarehouseName]
const times = (order: DeliveryOrder) => [
  fact('取货时间：', order.actualPickupTime),
  fact('送达时间：', order.actualDeliveryTime),
]
const number = ({ deliveryOrderNum }: DeliveryOrder) => ({ deliveryOrderNum })
const detail = (type: number) => (order: DeliveryOrder) => ({
  route: '/pages/driverManage/components/driverDetail' as const,
  query: { type, id: order.deliveryOrderNum },
})

/** Devices from a warehouse to a delivery point. */
export const deliveries: Cards<DeliveryOrder> = {
  waiting: (order) => ({
    number: outbound(order),
    tip: order.overTip,
    way: way(order),
    facts: [
      addressFact(order.fromAddress, ''),
      fact('库管员：', order.fromContactsName),
      phoneFact(order.fromContactsPhone, ''),
      fact('预计送货时间：', order.planDeliveryTime),
    ],
    label: '取货',
    road: { route: '/pages/driverManage/deliverGoods/deliverPickup', query: number(order) },
  }),
  underWay: (order) => ({
    number: outbound(order),
    tip: order.overTip,
    facts: [
      fact('目的地：', order.toWarehouseName),
      addressFact(order.toAddress, ''),
      fact('联系人：', order.toContactsName),
      phoneFact(order.toContactsPhone, ''),
      fact('取货时间：', order.actualPickupTime),
    ],
    label: '送达站点',
    road: { route: '/pages/driverManage/deliverGoods/deliverConfirmDelivery', query: number(order) },
  }),
  finished: (order) => ({
    number: outbound(order),
    way: way(order),
    facts: times(order),
    road: detail(1)(order),
  }),
}

/** Devices from a delivery point back to a warehouse. */
export const returns: Cards<DeliveryOrder> = {
  waiting: (order) => ({
    way: way(order),
    facts: [
      addressFact(order.fromAddress, ''),
      fact('联系人：', order.fromContactsName),
      phoneFact(order.fromContactsPhone),
    ],
    label: '取货',
    road: { route: '/pages/driverManage/returnGoods/returnPickup', query: number(order) },
  }),
  underWay: (order) => ({
    way: way(order),
    facts: [
      addressFact(order.toAddress, ''),
      fact('库管员：', order.toContactsName),
      phoneFact(order.toContactsPhone),
    ],
    label: '送达库房',
    road: { route: '/pages/driverManage/returnGoods/returnConfirmDelivery', query: number(order) },
  }),
  finished: (order) => ({ way: way(order), facts: times(order), road: detail(2)(order) }),
}

const customer = ({ custName }: DeliveryOrder) => `客户姓名：${custName ?? ''}`
/** What is fetched from a customer has a time. */
const recyclingWay = (order: DeliveryOrder): [string, string] => [
  order.planPickupTime ? customer(order) : order.fromWarehouseName,
  order.toWarehouseName,
]

/** Used devices, from customers and delivery points. */
export const recyclings: Cards<DeliveryOrder> = {
  waiting: (order) => ({
    way: recyclingWay(order),
    facts: [
      addressFact(order.fromAddress, ''),
      fact(order.planPickupTime ? '适配师：' : '联系人：', order.fromContactsName),
      phoneFact(order.fromContactsPhone),
      ...(order.planPickupTime ? [{ ...fact('预约取货时间：', order.planPickupTime), warn: true }] : []),
    ],
    label: '取货',
    road: sameCode(order.workOrderStatus, 1)
      ? undefined
      : { route: '/pages/driverManage/recycleGoods/recyclePickup', query: number(order) },
  }),
  underWay(order) {
    const destination = DESTINATIONS[String(order.toWarehouseType)]
    return {
      way: [order.fromWarehouseId ? order.fromWarehouseName : customer(order), order.toWarehouseName],
      facts: [
        addressFact(order.toAddress, ''),
        ...(destination ? [fact(destination.contact, order.toContactsName)] : []),
        phoneFact(order.toContactsPhone),
      ],
      label: destination?.arrival ?? '送达库房',
      road: {
        route: '/pages/driverManage/recycleGoods/recycleConfirmDelivery',
        query: { ...number(order), warehouseType: order.toWarehouseType },
      },
    }
  },
  finished: (order) => ({ way: recyclingWay(order), facts: times(order), road: detail(3)(order) }),
}
