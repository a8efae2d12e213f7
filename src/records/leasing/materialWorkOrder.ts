import type { Id } from '@/records/codes'

/** A driver's materials order: a delivery to a store, or a return from it. */
export interface MaterialWorkOrder {
  workOrderId: Id
  warehouseId: Id
  warehouseName: string
  warehouseAddress: string
  warehouseLeader: string
  warehousePhone: string
  storeId: Id
  storeName: string
  storeAddress: string
  storeLeader: string
  storePhone: string
  /** Shown as the outbound time. */
  createTime: string
  /** The planned delivery. */
  boundTime?: string
  pickTime?: string
  completeTime?: string
  /** Returns: the related order, and the sale orders concerned. */
  relationOrder?: string
  saleOrderIdList?: Id[]
  /** Returns picked up together. */
  workOrderIdList?: Id[]
  /** The position at which the goods are picked up. */
  fromLnglat?: string
  /** File groups of the door-plate photos and of the photos. */
  pickupLnglatPicture?: Id
  attachmentId?: Id
  /** Finished orders: the signature. */
  sign?: string
  products: { productName: string; batchNo: string; model: string; capacityStr: string }[]
  /** A hint of the back end, shown unchanged. */
  overTip?: string
}

export const MATERIAL_STATUS = { waiting: '20', underWay: '30', finished: '40' }

export const MATERIAL_TYPE = { delivery: '30', return: '20' }

/** Why these returns cannot be picked up together: they need one store and one warehouse. */
export function batchReturnFault(orders: MaterialWorkOrder[]): string | undefined {
  const differ = (end: 'storeId' | 'warehouseId') =>
    new Set(orders.map((order) => String(order[end]))).size > 1
  if (!orders.length) return '请选择订单'
  if (differ('storeId')) return '请选择相同目的地的订单'
  if (differ('warehouseId')) return '请选择相同库房的订单'
}
