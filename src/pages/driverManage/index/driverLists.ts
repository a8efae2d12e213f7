import { api } from '@/api'
import type { Fact } from '@/components/FactList.vue'
import type { QueryValues } from '@/platform/query'
import { sameCode, type Id } from '@/records/codes'
import { DELIVERY_STAGES, DESTINATIONS, type DeliveryOrder } from '@/records/leasing/deliveryOrder'
import { MATERIAL_STATUS, MATERIAL_TYPE, type MaterialWorkOrder } from '@/records/leasing/materialWorkOrder'
import type { Route } from '@/routes'
import type { ApiResult } from '@/utils/request'
import { addressFact, fact, phoneFact } from '../shared/contactFacts'
import type { Badges, Count } from './badges'
import { monthRange, type Month } from './month'

export type Stage = 'waiting' | 'underWay' | 'finished'
export const STAGES: Stage[] = ['waiting', 'underWay', 'finished']

/** An order on its list. */
export interface OrderCard {
  key: Id
  /** A number, or where it goes. */
  number?: Fact
  way?: [from: string, to: string]
  tip?: string
  facts: Fact[]
  /** What a tap does. */
  label?: string
  /** None while the order cannot be carried out yet. */
  road?: { route: Route; query: QueryValues }
  /** Can be picked up together with others. */
  batch?: MaterialWorkOrder
}

export interface DriverList {
  name: string
  stages: Record<Stage, string>
  load: (stage: Stage, filter: Month & { place: string }) => Promise<ApiResult<OrderCard[]>>
  count: Count
  dots: Record<'waiting' | 'underWay', keyof Badges>
  /** What the foot offers: on every stage, or on one. */
  foot?: { label: string; road: Route; stage?: Stage }
}

type Cards<Row> = Record<Stage, (row: Row) => Omit<OrderCard, 'key'>>

const cards = async <Row>(answer: Promise<ApiResult<Row[]>>, card: (row: Row) => OrderCard) => {
  const { data, ...rest } = await answer
  return { ...rest, rows: undefined, data: (data ?? []).map(card) }
}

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

const deliveries: Cards<DeliveryOrder> = {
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

const returns: Cards<DeliveryOrder> = {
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

const recyclings: Cards<DeliveryOrder> = {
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

const MATERIALS = '物资　'
const materialTimes = (order: MaterialWorkOrder) => [
  fact('取货时间：', order.pickTime),
  fact('送达时间：', order.completeTime),
]
const materialNumber = ({ workOrderId }: MaterialWorkOrder) => fact(`${MATERIALS}出库单号：`, workOrderId)
const batch = ({ workOrderIdList }: MaterialWorkOrder) => ({ workOrderIdList })

const materialDeliveries: Cards<MaterialWorkOrder> = {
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

export const RETURN_PICKUP = '/pages/driverManage/materialsreturnGoods/returnPickup'

const materialReturns: Cards<MaterialWorkOrder> = {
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

const { driverManage, materialWorkOrder } = api

const DELIVERY = { waiting: '待送货', underWay: '配送中', finished: '已送货' }
const RETURN = { waiting: '待取货', underWay: '配送中', finished: '已退回' }

const deviceQuery = (stage: Stage, { year, monthType }: Month) => ({
  statusList: DELIVERY_STAGES[stage],
  year,
  monthType,
})
const materialQuery = (stage: Stage, { place: storeName, ...month }: Month & { place: string }) => ({
  status: MATERIAL_STATUS[stage],
  storeName,
  ...month,
  ...(stage === 'finished' && monthRange(month)),
})
const byNumber = (table: Cards<DeliveryOrder>, stage: Stage) => (row: DeliveryOrder) => ({
  key: row.deliveryOrderNum,
  ...table[stage](row),
})
const byId = (table: Cards<MaterialWorkOrder>, stage: Stage) => (row: MaterialWorkOrder) => ({
  key: row.workOrderId ?? row.workOrderIdList?.join() ?? '',
  ...table[stage](row),
})

/** What a driver carries: devices and materials, each with its lists. */
export const driverLists: { name: string; lists: DriverList[] }[] = [
  {
    name: '辅具',
    lists: [
      {
        name: '送货',
        stages: DELIVERY,
        load: (stage, filter) =>
          cards(
            driverManage.getDeliverList({ ...deviceQuery(stage, filter), deliveryPointName: filter.place }),
            byNumber(deliveries, stage),
          ),
        count: 'deliveryNum',
        dots: { waiting: 'deliveryAwaitingPickup', underWay: 'deliveryInProgress' },
      },
      {
        name: '退货',
        stages: RETURN,
        load: (stage, filter) =>
          cards(
            driverManage.getReturnList({
              ...deviceQuery(stage, filter),
              fromDeliveryPointName: filter.place,
            }),
            byNumber(returns, stage),
          ),
        count: 'returnGoodsNum',
        dots: { waiting: 'returnGoodsAwaitingPickup', underWay: 'returnGoodsInProgress' },
      },
      {
        name: '回收',
        stages: { ...RETURN, finished: '已回收' },
        load: (stage, filter) =>
          cards(
            driverManage.getRecycleList({ ...deviceQuery(stage, filter), deliveryPointName: filter.place }),
            byNumber(recyclings, stage),
          ),
        count: 'recoveryNum',
        dots: { waiting: 'recoveryAwaitingPickup', underWay: 'recoveryInProgress' },
        foot: { label: '消洗中心取货', road: '/pages/driverManage/recycleGoods/disinfectionPickup' },
      },
    ],
  },
  {
    name: '物资',
    lists: [
      {
        name: '送货',
        stages: DELIVERY,
        load: (stage, filter) =>
          cards(
            materialWorkOrder.getMaterialDriverOrder({
              ...materialQuery(stage, filter),
              type: MATERIAL_TYPE.delivery,
            }),
            byId(materialDeliveries, stage),
          ),
        count: 'sendCount',
        dots: { waiting: 'sendPendingPickupCount', underWay: 'sendInDeliveryCount' },
      },
      {
        name: '退货',
        stages: RETURN,
        load(stage, filter) {
          const load =
            stage === 'waiting'
              ? materialWorkOrder.getMaterialDriverOrder
              : materialWorkOrder.getMaterialDriverReturnOrder
          return cards(
            load({ ...materialQuery(stage, filter), type: MATERIAL_TYPE.return }),
            byId(materialReturns, stage),
          )
        },
        count: 'returnCount',
        dots: { waiting: 'returnPendingPickupCount', underWay: 'returnInDeliveryCount' },
        foot: { label: '批量取货', road: RETURN_PICKUP, stage: 'waiting' },
      },
    ],
  },
]
