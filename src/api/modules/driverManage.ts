/*
 * Fetches the drivers' deliveries, recoveries and returns as three lists of the same row type,
 * with one request for their counts. The lists share `StageQuery`, but returns are searched by
 * `fromDeliveryPointName`, the other two by `deliveryPointName`.
 */
import { post } from '@/api/endpoint'
import type { Code } from '@/records/codes'
import type { DeliveryOrder } from '@/records/leasing/deliveryOrder'

/**
 * The month counts from zero, as `Date.getMonth` does: March is sent as 2.
 */
interface StageQuery {
  statusList: number[]
  year: Code
  /** 0 for January to 11 for December. */
  monthType: Code
}

/**
 * Each kind has one number and two flags; the flags tell only whether a stage has orders, not how
 * many.
 */
interface DriverCounts {
  deliveryNum: number
  returnGoodsNum: number
  recoveryNum: number
  deliveryAwaitingPickup: boolean
  deliveryInProgress: boolean
  returnGoodsAwaitingPickup: boolean
  returnGoodsInProgress: boolean
  recoveryAwaitingPickup: boolean
  recoveryInProgress: boolean
}

/** The drivers' lists and their counts. */
export const driverManage = {
  getBadge: post<DriverCounts>('/assistive/deliveryWorkOrder/getDeliveryWorkOrderNum'),
  getDeliverList: post<DeliveryOrder[], StageQuery & { deliveryPointName: string }>(
    '/assistive/deliveryWorkOrder/getDeliveryList',
  ),
  getRecycleList: post<DeliveryOrder[], StageQuery & { deliveryPointName: string }>(
    '/assistive/deliveryWorkOrder/getRecoveryCustList',
  ),
  getReturnList: post<DeliveryOrder[], StageQuery & { fromDeliveryPointName: string }>(
    '/assistive/deliveryWorkOrder/getReturnGoodsList',
  ),
}
