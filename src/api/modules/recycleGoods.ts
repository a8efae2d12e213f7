import { part, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { DeliveryDetail } from '@/records/leasing/deliveryOrder'
import type { Signed } from './returnGoods'

/** A pickup at a disinfection centre; the signature and the position photos are file groups. */
interface CentrePickup {
  fromWarehouseId: Id
  pickupSignBase64: string
  pickupSignUrl: Id
  pickupLnglatPicture: Id
  pickupLnglat: string
  deliveryOrderDetailDtoList: { assistiveLeaseId: Id }[]
}

/** A driver's pickup of recycled and disinfected devices. */
export const recycleGoods = {
  disinfectionPickupSubmit: post<unknown, CentrePickup>('/assistive/deliveryWorkOrder/backToCenter'),
  geRecycleGoodsData: post<DeliveryDetail, { deliveryOrderNum: string }>(
    '/assistive/deliveryWorkOrder/getRecoveryDetail',
  ),
  /** So many new file-group ids. */
  getRandom: post.path<Id[]>((count) => `/assistive/deliveryWorkOrder/generateIdList/${part(count)}`),
  recycleConfirmSubmit: post<unknown, Signed & { toLngLat: string }>(
    '/assistive/deliveryWorkOrder/recoveryDelivery',
  ),
  recycleSubmit: post<unknown, Signed & { pickupLnglat: string }>(
    '/assistive/deliveryWorkOrder/recoveryPickup',
  ),
}
