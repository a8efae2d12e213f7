import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { ReturnDetail } from '@/records/leasing/deliveryOrder'

/** A step of an order with its signature; the signature's file group comes from `getRandom`. */
export interface Signed {
  deliveryOrderNum: string
  signBizId: Id
  signBase64: string
}

/** A driver's return of goods. */
export const returnGoods = {
  getReturnGoodsData: post<ReturnDetail, { deliveryOrderNum: string }>(
    '/assistive/deliveryWorkOrder/getReturnGoodsDetail',
  ),
  returnConfirmSubmit: post<unknown, Signed & { resultLngLat: string }>(
    '/assistive/deliveryWorkOrder/returnGoodsConfirm',
  ),
  returnSubmit: post<unknown, Signed & { resultLngLat: string }>(
    '/assistive/deliveryWorkOrder/returnGoodsPickup',
  ),
}
