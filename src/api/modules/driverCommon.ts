import { post } from '@/api/endpoint'
import type { DeliveryDetail, ReturnDetail } from '@/records/leasing/deliveryOrder'

/** What the drivers' device orders share. */
export const driverCommon = {
  checkPosition: post<unknown, { targetLngLat: string; currentLngLat: string }>('/assistive/validate/lnglat'),
  getDeliveryDetail: post<DeliveryDetail, { deliveryOrderNum: string }>(
    '/assistive/deliveryWorkOrder/getDeliveryDetail',
  ),
  getOrderPdf: post<{ url: string }, { deliveryOrderNum: string }>(
    '/assistive/deliveryWorkOrder/getOutboundOrderPdf',
  ),
  getRecoveryDetail: post<DeliveryDetail, { deliveryOrderNum: string }>(
    '/assistive/deliveryWorkOrder/getRecoveryDetail',
  ),
  getReturnGoodsDetail: post<ReturnDetail, { deliveryOrderNum: string }>(
    '/assistive/deliveryWorkOrder/getReturnGoodsDetail',
  ),
}
