import type { DeliveryDetail, DeliveryLines, DeliveryOrder } from '@/records/leasing/deliveryOrder'
import type { ApiResult } from '@/utils/request'

/** A device order as its pages show it. */
export type OrderWithLines = DeliveryOrder & Partial<DeliveryLines>

/** Deliveries and recyclings answer the order and its lines apart: here they are side by side, as a return has them. */
export async function sideBySide(
  request: Promise<ApiResult<DeliveryDetail>>,
): Promise<ApiResult<OrderWithLines>> {
  const { code, msg, data } = await request
  const order = data?.deliveryWorkOrderDeliveryVo
  // the order can have lists of its own by these names, with nothing in them
  const { deliveryOrderDetailAssistiveBuyDtoList, deliveryOrderDetailAssistiveLeaseDtoList } =
    data?.deliveryOrderDetailVo ?? {}
  const lines = { deliveryOrderDetailAssistiveBuyDtoList, deliveryOrderDetailAssistiveLeaseDtoList }
  return { code, msg, data: order && { ...order, ...lines } }
}

/** Only leased units are recycled. */
export const leasedLines = ({ deliveryOrderDetailAssistiveLeaseDtoList }: OrderWithLines) => ({
  deliveryOrderDetailAssistiveLeaseDtoList,
})
