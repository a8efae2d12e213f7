import { part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** A driver's pickup of recycled and disinfected devices. */
export const recycleGoods = {
  disinfectionPickupSubmit: post<
    unknown,
    {
      fromWarehouseId: Id
      pickupSignBase64: string
      pickupSignUrl: string
      pickupLnglatPicture: string
      pickupLnglat: string
      deliveryOrderDetailDtoList: Code[]
    }
  >('/assistive/deliveryWorkOrder/backToCenter'),
  geRecycleGoodsData: post<unknown, { deliveryOrderNum: string }>(
    '/assistive/deliveryWorkOrder/getRecoveryDetail',
  ),
  getRandom: post.path((count) => `/assistive/deliveryWorkOrder/generateIdList/${part(count)}`),
  recycleConfirmSubmit: post<
    unknown,
    { deliveryOrderNum: string; signBizId: Id; signBase64: string; toLngLat: string }
  >('/assistive/deliveryWorkOrder/recoveryDelivery'),
  recycleSubmit: post<
    unknown,
    { deliveryOrderNum: string; signBizId: Id; signBase64: string; pickupLnglat: string }
  >('/assistive/deliveryWorkOrder/recoveryPickup'),
}
