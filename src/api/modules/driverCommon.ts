import { post } from '@/api/endpoint'

/** What the drivers' device orders share. */
export const driverCommon = {
  checkPosition: post<unknown, { targetLngLat: string; currentLngLat: string }>('/assistive/validate/lnglat'),
  getDeliveryDetail: post<unknown, { deliveryOrderNum: string }>(
    '/assistive/deliveryWorkOrder/getDeliveryDetail',
  ),
  getOrderPdf: post<unknown, { deliveryOrderNum: string }>(
    '/assistive/deliveryWorkOrder/getOutboundOrderPdf',
  ),
  getRecoveryDetail: post<unknown, { deliveryOrderNum: string }>(
    '/assistive/deliveryWorkOrder/getRecoveryDetail',
  ),
  getReturnGoodsDetail: post<unknown, { deliveryOrderNum: string }>(
    '/assistive/deliveryWorkOrder/getReturnGoodsDetail',
  ),
}
