/*
 * Describes the detail pages of finished orders: how each is loaded, which facts it shows and
 * where its signature is found. Device orders are loaded with the detail requests that also
 * confirm a finished arrival, while material orders reuse the loaders of the driver steps. The
 * queries differ accordingly: devices are opened by `id`, material deliveries by `workOrderId` and
 * material returns by `workOrderIdList`. Returns and recyclings borrow parts of the finished
 * delivery, so changing those parts changes their pages too.
 */
import { api } from '@/api'
import type { Id } from '@/records/codes'
import type { DeliveryOrder } from '@/records/leasing/deliveryOrder'
import type { MaterialWorkOrder } from '@/records/leasing/materialWorkOrder'
import { addressFact, fact } from './contactFacts'
import type { OrderView } from './driverStep'
import { materialArrival, materialPickup, materialReturnPickup } from './materialSteps'
import { leasedLines, sideBySide, type OrderWithLines } from './orderWithLines'

/** A finished order: what was signed shows as well, and its photos can still be completed. */
export interface FinishedOrder<Order> extends OrderView<Order> {
  title: string
  /** The address of the signature, or its file group. */
  signature: (order: Order) => { url?: string; group?: Id }
}

const { driverCommon } = api

/**
 * Goes by the name, not by the warehouse id: an empty name is enough to show the customer instead.
 */
const origin = ({ fromWarehouseName, custName }: DeliveryOrder) =>
  fromWarehouseName || `客户姓名：${custName ?? ''}`
const times = (order: { actualPickupTime?: string; actualDeliveryTime?: string }) => [
  fact('取货时间：', order.actualPickupTime),
  fact('送达时间：', order.actualDeliveryTime),
]
/**
 * The page's query calls the number `id`, while the requests expect `deliveryOrderNum`; renaming
 * it here serves both the loaders and the document link.
 */
const number = ({ id = '' }: { id?: string }) => ({ deliveryOrderNum: id })

export const finishedDelivery: FinishedOrder<OrderWithLines> = {
  title: '已送货详情',
  load: (query) => sideBySide(driverCommon.getDeliveryDetail(number(query))),
  way: (order) => [origin(order), order.toWarehouseName],
  // The phone fact is put together by hand to show the full number, where `phoneFact` would mask
  // it.
  facts: (order) => [
    fact('出库单号：', order.outboundOrderNum),
    fact('联系人：', order.toContactsName),
    { ...fact('联系电话：', order.toContactsPhone), phone: order.toContactsPhone },
    addressFact(order.toAddress),
    fact('出库时间：', order.outboundTime),
    fact('预计送货时间：', order.planDeliveryTime),
    ...times(order),
  ],
  devices: (order) => order,
  photos: { title: '照片：', group: (order) => order.deliveryPicture },
  document: (query) => ({ route: '/pages/driverManage/components/showPdf', query: number(query) }),
  // For devices `deliverySignUrl` is handed on as a file group, despite its name.
  signature: (order) => ({ group: order.deliverySignUrl }),
}

export const finishedReturn: FinishedOrder<OrderWithLines> = {
  title: '已退货详情',
  load: (query) => driverCommon.getReturnGoodsDetail(number(query)),
  way: finishedDelivery.way,
  facts: times,
  devices: finishedDelivery.devices,
  photos: { title: '照片：', group: ({ pickupPicture }) => pickupPicture },
  signature: finishedDelivery.signature,
}

/**
 * Has no photos and lists only the leased lines; purchased units in the answer are left out.
 */
export const finishedRecycling: FinishedOrder<OrderWithLines> = {
  title: '详情',
  load: (query) => sideBySide(driverCommon.getRecoveryDetail(number(query))),
  way: finishedDelivery.way,
  facts: times,
  devices: leasedLines,
  signature: finishedDelivery.signature,
}

const materialTimes = ({ pickTime, completeTime }: MaterialWorkOrder) => [
  fact('取货时间：', pickTime),
  fact('送达时间：', completeTime),
]
/**
 * Shared by both material pages, which spread it first and add their own title, route and facts.
 */
const materials = {
  goods: ({ products }: MaterialWorkOrder) => products,
  photos: { title: '照片：', group: ({ attachmentId }: MaterialWorkOrder) => attachmentId },
  // A material signature is shown from its address, unlike that of a device order, which is looked
  // up by group.
  signature: ({ sign }: MaterialWorkOrder) => ({ url: sign }),
}

export const finishedMaterials: FinishedOrder<MaterialWorkOrder> = {
  ...materials,
  title: '已送货详情',
  load: materialPickup.load,
  way: ({ warehouseName, storeName }) => [warehouseName || '客户姓名：', storeName],
  facts: (order) => [
    fact('出库单号：', order.workOrderId),
    fact('联系人：', order.storeLeader),
    { ...fact('联系电话：', order.storePhone), phone: order.storePhone },
    addressFact(order.storeAddress),
    fact('出库时间：', order.createTime),
    fact('预计送货时间：', order.boundTime),
    ...materialTimes(order),
  ],
  document: materialArrival.document,
}

/**
 * `load` reads the ids from the query as JSON text, so even one order has to arrive as a list.
 */
export const finishedMaterialReturn: FinishedOrder<MaterialWorkOrder> = {
  ...materials,
  title: '已退货详情',
  load: materialReturnPickup.load,
  // Goods travel back from the store, so the two ends are swapped compared with a delivery.
  way: ({ warehouseName, storeName }) => [storeName || '客户姓名：', warehouseName],
  // Several sale orders share one line: 3 and 4 read '3,4'. Without a list the text stays empty.
  facts: (order) => [...materialTimes(order), fact('退货单号：', order.saleOrderIdList?.join(','))],
}
