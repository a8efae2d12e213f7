/*
 * Defines the steps for material deliveries and returns, in which the query decides what is acted
 * on and the loaded order serves for display and for telling whether the step is done. Deliveries
 * pass a single `workOrderId` to their requests, returns a whole list of ids. The return arrival
 * is built on the return pickup, and the finished-order pages reuse the loaders defined here.
 */
import { api } from '@/api'
import { readJson, type Query } from '@/platform/query'
import type { Id } from '@/records/codes'
import type { MaterialWorkOrder } from '@/records/leasing/materialWorkOrder'
import { addressFact, fact, phoneFact } from './contactFacts'
import { ARRIVAL, PICKUP, type DriverStep } from './driverStep'

/** Materials need neither a scan nor a place. A return is a batch of orders, which one record answers for. */
const { materialWorkOrder } = api

const orderOf = ({ workOrderId = '' }: Query) => workOrderId
/**
 * The list travels in the query as JSON text: '["7","8"]' gives two ids. Where reading it yields
 * null, the batch is empty instead of failing in `map`.
 */
const batchOf = ({ workOrderIdList }: Query) => ({
  workOrderIdList: readJson<Id[] | null>(workOrderIdList) ?? [],
})
/**
 * Splits a batch into one query per order: '["7","8"]' becomes '["7"]' and '["8"]'. Each stays a
 * JSON list, because `load` reads it through `batchOf` again. An empty batch gives no queries.
 */
const alone = (query: Query) =>
  batchOf(query).workOrderIdList.map((id) => ({ workOrderIdList: JSON.stringify([id]) }))

const goods = ({ products }: MaterialWorkOrder) => products
const warehouse = ({ warehousePhone, warehouseAddress }: MaterialWorkOrder) => [
  phoneFact(warehousePhone),
  addressFact(warehouseAddress),
]
const store = ({ storePhone, storeAddress }: MaterialWorkOrder) => [
  phoneFact(storePhone),
  addressFact(storeAddress),
]
/**
 * The times on the record decide whether a step is done; an empty one counts as not done.
 */
const isPickedUp = ({ pickTime }: MaterialWorkOrder) => !!pickTime
const isDelivered = ({ completeTime }: MaterialWorkOrder) => !!completeTime
const group = ({ attachmentId }: MaterialWorkOrder) => attachmentId

export const materialPickup: DriverStep<MaterialWorkOrder> = {
  title: '送货取货',
  words: PICKUP,
  byQuery: true,
  load: (query) => materialWorkOrder.getMaterialDriverOrderDetail(orderOf(query)),
  way: ({ warehouseName, storeName }) => [warehouseName, storeName],
  facts: (order) => [
    fact('出库单号：', order.workOrderId),
    fact('库管员：', order.warehouseLeader),
    ...warehouse(order),
    fact('出库时间：', order.createTime),
    fact('预计送货时间：', order.boundTime),
  ],
  goods,
  // Takes the id from the query and ignores both the order and the proof, which is what `byQuery`
  // promises.
  send: (_, __, query) => materialWorkOrder.pickMaterialDriverOrder({ workOrderId: orderOf(query) }),
  isDone: isPickedUp,
}

export const materialArrival: DriverStep<MaterialWorkOrder> = {
  title: '送货确认送达',
  words: ARRIVAL,
  load: materialPickup.load,
  // Without a store phone the line is left blank, where `phoneFact` would put its mask for a
  // missing number.
  facts: (order) => [
    fact('目的地：', order.storeName),
    fact('出库单号：', order.workOrderId),
    fact('联系人：', order.storeLeader),
    ...(order.storePhone ? store(order) : [fact('联系电话：', ''), addressFact(order.storeAddress)]),
    fact('出库时间：', order.createTime),
    fact('取货时间：', order.pickTime),
  ],
  goods,
  photos: { title: '上传出库单照片：', group, anew: true, needed: true },
  document: (query) => ({
    route: '/pages/driverManage/materialsComponents/showPdf',
    query: { workOrderId: orderOf(query) },
  }),
  signer: () => '站长/站长助理签字',
  // `sign` carries the signature itself; unlike for devices, no id of an earlier signature goes
  // with it.
  send: (_, { signature: sign }, query) =>
    materialWorkOrder.completeMaterialDriverOrder({ workOrderId: orderOf(query), sign }),
  isDone: isDelivered,
}

/**
 * One signature covers the whole batch, as `send` passes all ids in a single request.
 */
export const materialReturnPickup: DriverStep<MaterialWorkOrder> = {
  title: '退货取货',
  words: PICKUP,
  load: (query) => materialWorkOrder.getMaterialDriverReturnOrderDetail(batchOf(query)),
  way: ({ warehouseName, storeName }) => [storeName, warehouseName],
  facts: (order) => [fact('联系人：', order.storeLeader), ...store(order)],
  goods,
  photos: { title: '上传照片：', group, anew: true, needed: true },
  signer: () => '送货员签字',
  send: (_, { signature: sign }, query) =>
    materialWorkOrder.pickMaterialDriverReturnOrder({ ...batchOf(query), sign }),
  isDone: isPickedUp,
  alone,
}

/**
 * Takes `load`, `way`, `goods` and `alone` from the pickup. `photos` is replaced as a whole, not
 * merged, so `anew` and `needed` do not carry over: earlier photos stay, and missing ones do not
 * hold up the step.
 */
export const materialReturnArrival: DriverStep<MaterialWorkOrder> = {
  ...materialReturnPickup,
  title: '退货确认送达',
  words: ARRIVAL,
  byQuery: true,
  facts: (order) => [
    fact('库管员：', order.warehouseLeader),
    ...warehouse(order),
    fact('取货时间：', order.pickTime),
    fact('退货单号：', order.saleOrderIdList?.join(',')),
  ],
  photos: { title: '上传照片：', group },
  signer: () => '库管员签字',
  // Completes the same list of ids the pickup was sent with, now under the signature of the
  // warehouse keeper.
  send: (_, { signature: sign }, query) =>
    materialWorkOrder.completeMaterialDriverReturnOrder({ ...batchOf(query), sign }),
  isDone: isDelivered,
}
