/*
 * Turns material orders into list cards, with one function per stage for deliveries and one for
 * returns. Until an order is finished, its card shows the contacts of the end the driver goes to
 * next, so these change sides between waiting and under way. `road` carries the ids the next page
 * needs: a single id for deliveries, a list for returns.
 */
import type { MaterialWorkOrder } from '@/records/leasing/materialWorkOrder'
import { addressFact, fact, phoneFact } from '../shared/contactFacts'
import type { Cards } from './orderCard'

/**
 * Ends in a full-width space, which sets the word apart from the label that follows it.
 */
const MATERIALS = '物资　'
const materialTimes = (order: MaterialWorkOrder) => [
  fact('取货时间：', order.pickTime),
  fact('送达时间：', order.completeTime),
]
const materialNumber = ({ workOrderId }: MaterialWorkOrder) => fact(`${MATERIALS}出库单号：`, workOrderId)
/**
 * From pickup on, a return is passed along by its list of ids, not by `workOrderId`.
 */
const batch = ({ workOrderIdList }: MaterialWorkOrder) => ({ workOrderIdList })

export const materialDeliveries: Cards<MaterialWorkOrder> = {
  // The empty labels replace the default ones of the address and phone facts; leaving the argument
  // out would bring those back.
  waiting: (order) => ({
    number: materialNumber(order),
    tip: order.overTip,
    way: [order.warehouseName, order.storeName],
    facts: [
      addressFact(order.warehouseAddress, ''),
      fact('库管员：', order.warehouseLeader),
      phoneFact(order.warehousePhone, ''),
      fact('预计送货时间：', order.boundTime),
    ],
    label: '取货',
    road: {
      route: '/pages/driverManage/materialsdeliverGoods/deliverPickup',
      query: { workOrderId: order.workOrderId },
    },
  }),
  // The destination stands among the facts here, so the card has no `way`.
  underWay: (order) => ({
    number: materialNumber(order),
    tip: order.overTip,
    facts: [
      fact('目的地：', order.storeName),
      addressFact(order.storeAddress, ''),
      fact('联系人：', order.storeLeader),
      phoneFact(order.storePhone, ''),
      fact('取货时间：', order.pickTime),
    ],
    label: '送达站点',
    road: {
      route: '/pages/driverManage/materialsdeliverGoods/deliverConfirmDelivery',
      query: { workOrderId: order.workOrderId },
    },
  }),
  finished: (order) => ({
    number: fact('出库单号：', order.workOrderId),
    way: [order.warehouseName, order.storeName],
    facts: materialTimes(order),
    road: {
      route: '/pages/driverManage/materialsComponents/driverDetail',
      query: { workOrderId: order.workOrderId, type: 1 },
    },
  }),
}

/**
 * Shared with the batch button of the return list, so one order and several open the same page.
 */
export const RETURN_PICKUP = '/pages/driverManage/materialsreturnGoods/returnPickup'

export const materialReturns: Cards<MaterialWorkOrder> = {
  // Shows `relationOrder` but travels by `workOrderId`, wrapped in a list: order 7 opens the page
  // with [7], the same shape a batch has.
  waiting: (order) => ({
    number: fact(`${MATERIALS}退货单号：`, order.relationOrder),
    way: [order.storeName, order.warehouseName],
    facts: [
      addressFact(order.storeAddress, ''),
      fact('联系人：', order.storeLeader),
      phoneFact(order.storePhone),
    ],
    label: '取货',
    road: { route: RETURN_PICKUP, query: { workOrderIdList: [order.workOrderId] } },
    batch: order,
  }),
  // the driver is on the way to the warehouse: whom to ask is there
  underWay: (order) => ({
    number: fact('物资', ''),
    way: [order.storeName, order.warehouseName],
    facts: [
      addressFact(order.warehouseAddress, ''),
      fact('库管员：', order.warehouseLeader),
      phoneFact(order.warehousePhone),
    ],
    label: '送达库房',
    road: {
      route: '/pages/driverManage/materialsreturnGoods/returnConfirmDelivery',
      query: batch(order),
    },
  }),
  // The number is a bare label with empty text, and the ids go into the query.
  finished: (order) => ({
    number: fact('物资', ''),
    way: [order.storeName, order.warehouseName],
    facts: materialTimes(order),
    road: {
      route: '/pages/driverManage/materialsComponents/driverReturnDetail',
      query: { ...batch(order), type: 2 },
    },
  }),
}
