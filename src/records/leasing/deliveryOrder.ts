import type { Code, Id } from '@/records/codes'

/** A driver's device order: a delivery, a return of goods, a recycling or a pickup at a disinfection centre. */
export interface DeliveryOrder {
  deliveryOrderNum: string
  outboundOrderNum: string
  /** Recyclings: empty when the devices come from the customer. */
  fromWarehouseId?: Id | null
  fromWarehouseName: string
  fromAddress: string
  fromContactsName: string
  fromContactsPhone: string
  fromLnglat: string
  toWarehouseName: string
  toAddress: string
  toContactsName: string
  toContactsPhone: string
  toLnglat: string
  /** The kind of destination (`DESTINATIONS`). */
  toWarehouseType: Code
  /** Returns: the position at which the goods are picked up. */
  targetLngLat?: string
  /** Recyclings: the customer. */
  custName?: string
  outboundTime?: string
  planPickupTime?: string
  planDeliveryTime?: string
  actualPickupTime?: string
  actualDeliveryTime?: string
  /** Recyclings: 1 while the work order is not executed; nothing is picked up before. */
  workOrderStatus?: Code
  /** A hint of the back end, shown unchanged. */
  overTip?: string
  /** File groups of the photos, signatures and door-plate photos. */
  pickupPicture?: Id
  pickupSignUrl?: Id
  pickupLnglatPicture?: Id
  deliveryPicture?: Id
  deliverySignUrl?: Id
  deliveryLnglatPicture?: Id
}

export interface DeliveryLines {
  deliveryOrderDetailAssistiveBuyDtoList: DeliveredPurchase[]
  deliveryOrderDetailAssistiveLeaseDtoList: DeliveredLease[]
}

export interface DeliveredPurchase {
  astName: string
  showNumber: number | string
  brand: string
  model: string
  spec: string
}

export interface DeliveredLease {
  astName: string
  brand: string
  model: string
  spec: string
  nuiqueCode: string
  productSerial: string
}

/** Deliveries and recyclings answer the order and its lines apart; a return has them side by side. */
export interface DeliveryDetail {
  deliveryWorkOrderDeliveryVo?: DeliveryOrder
  deliveryOrderDetailVo?: DeliveryLines
}
export type ReturnDetail = DeliveryOrder & DeliveryLines

interface Destination {
  contact: string
  arrival: string
}

const WAREHOUSE: Destination = { contact: '库管员：', arrival: '送达库房' }
const DISINFECTION_CENTRE: Destination = { contact: '联系人：', arrival: '送达消洗中心' }

/** How a destination's contact and the arrival there are named. */
export const DESTINATIONS: Record<string, Destination> = { 1: WAREHOUSE, 2: DISINFECTION_CENTRE }

/** The `statusList` of the drivers' three tabs: waiting, under way, finished. */
export const DELIVERY_STAGES = { waiting: [0, 1], underWay: [2], finished: [3] }
