import { post, type Paged } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Requisitions that wait for their devices to leave the warehouse. */
export const outboundList = {
  getData: post<unknown, Paged<{ custName: string; deliveryPointId: Id }>>(
    '/assistive/saleOrder/getRequisition',
  ),
}
