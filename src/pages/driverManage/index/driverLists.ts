/*
 * Sets up the driver's order lists as plain data, grouped into devices and materials. A list's
 * `load` turns a stage and a filter into a request and passes the pending answer to `cards`, which
 * maps the rows through that list's card table once `byNumber` or `byId` has given each a key.
 * Devices and materials are asked for in different terms, so each group has its own query builder.
 * Nothing is kept between calls.
 */
import { api } from '@/api'
import { wholeOf } from '@/flows/listTells'
import { DELIVERY_STAGES, type DeliveryOrder } from '@/records/leasing/deliveryOrder'
import { MATERIAL_STATUS, MATERIAL_TYPE, type MaterialWorkOrder } from '@/records/leasing/materialWorkOrder'
import type { Route } from '@/routes'
import type { ApiResult } from '@/utils/request'
import type { Badges, Count } from './badges'
import { deliveries, recyclings, returns } from './deviceCards'
import { materialDeliveries, materialReturns, RETURN_PICKUP } from './materialCards'
import { monthRange, type Month } from './month'
import type { Cards, OrderCard, Stage } from './orderCard'

/**
 * `dots` holds field names of `Badges`, not numbers, and has none for finished orders.
 */
export interface DriverList {
  name: string
  stages: Record<Stage, string>
  load: (stage: Stage, filter: Month & { place: string }) => Promise<ApiResult<OrderCard[]>>
  count: Count
  dots: Record<'waiting' | 'underWay', keyof Badges>
  /** What the foot offers: on every stage, or on one. */
  foot?: { label: string; road: Route; stage?: Stage }
}

/**
 * Keeps the other fields of the answer and replaces its records with cards in `data`. `rows` is
 * cleared so that the raw records do not travel on beside them. A rejected request rejects here
 * too.
 */
const cards = async <Row>(answer: Promise<ApiResult<Row[]>>, card: (row: Row) => OrderCard) => {
  const told = await answer
  return { ...told, rows: undefined, data: wholeOf(told).map(card) }
}

const { driverManage, materialWorkOrder } = api

const DELIVERY = { waiting: '待送货', underWay: '配送中', finished: '已送货' }
const RETURN = { waiting: '待取货', underWay: '配送中', finished: '已退回' }

/**
 * The month goes along on every stage, even while it is empty. The place is left to the caller,
 * because the requests name it differently.
 */
const deviceQuery = (stage: Stage, { year, monthType }: Month) => ({
  statusList: DELIVERY_STAGES[stage],
  year,
  monthType,
})
/**
 * Renames `place` to `storeName` and adds the time range for finished orders alone. On other
 * stages, or with an empty month, the last spread adds nothing. Year 2024 with `monthType` 1 asks
 * from 2024-02-01 00:00:00 to 2024-02-29 23:59:59.
 */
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
/**
 * A batch has no single id, so its ids are joined: 7 and 8 give the key '7,8'. With neither, the
 * key is an empty string.
 */
const byId = (table: Cards<MaterialWorkOrder>, stage: Stage) => (row: MaterialWorkOrder) => ({
  key: row.workOrderId || row.workOrderIdList?.join() || '',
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
        // A return starts at the delivery point, so the chosen place filters the origin here.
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
        // Waiting returns come from the same request as deliveries and are told apart by `type`;
        // later stages have a request of their own. The chosen function is called detached from
        // `materialWorkOrder`, so it must not rely on `this`.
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
