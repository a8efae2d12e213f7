import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** The adapter's confirmation that recycled devices were delivered. */
export const recycleOrderConfirmDelivery = {
  getData: post<unknown, { workOrderId: Id }>('/assistive/deliveryWorkOrder/getFallbackDetail'),
  submit: post<unknown, { workOrderId: Id; signBizId: Id; signBase64: string; warehouseId: Id }>(
    '/assistive/deliveryWorkOrder/recoveryOrderConfirm',
  ),
}
