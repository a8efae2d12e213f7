import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** A driver's return of goods. */
export const returnGoods = {
  getReturnGoodsData: post<unknown, { deliveryOrderNum: string }>(
    '/assistive/deliveryWorkOrder/getReturnGoodsDetail',
  ),
  returnConfirmSubmit: post<
    unknown,
    { deliveryOrderNum: string; signBizId: Id; signBase64: string; resultLngLat: string }
  >('/assistive/deliveryWorkOrder/returnGoodsConfirm'),
  returnSubmit: post<
    unknown,
    { deliveryOrderNum: string; signBizId: Id; signBase64: string; resultLngLat: string }
  >('/assistive/deliveryWorkOrder/returnGoodsPickup'),
}
