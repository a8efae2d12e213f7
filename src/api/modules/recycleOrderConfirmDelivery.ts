import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { DeliveryLines } from '@/records/leasing/deliveryOrder'
import type { Warehouse } from '@/records/leasing/warehouse'

interface RecycledOrder {
  bizWorkOrderVo?: {
    custName?: string
    documentNum: string
    /** Where the devices can be handed in. */
    warehousrNameList: Warehouse[]
    /** File groups of the photo and the signature. */
    deliveryPicture: Id
    deliverySignUrl: Id
  }
  deliveryOrderDetailVo: Pick<DeliveryLines, 'deliveryOrderDetailAssistiveLeaseDtoList'>
}

/** The adapter's confirmation that recycled devices were delivered. */
export const recycleOrderConfirmDelivery = {
  getData: post<RecycledOrder, { workOrderId: Id | null }>('/assistive/deliveryWorkOrder/getFallbackDetail'),
  submit: post<unknown, { workOrderId: Id | null; signBizId: Id; signBase64: string; warehouseId: Id }>(
    '/assistive/deliveryWorkOrder/recoveryOrderConfirm',
  ),
}
