import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Requisitions that wait for their devices to leave the warehouse. */
export const outboundList = {
  getData: post<unknown, { custName: string; deliveryPointId: Id; pageNum: number; pageSize: number }>(
    '/assistive/saleOrder/getRequisition',
  ),
}
