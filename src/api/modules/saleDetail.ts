import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** One sale request, up to its arrival. */
export const saleDetail = {
  getCard: post<unknown, { saleOrderNum: string; custId?: Id; isReturnOrder?: boolean }>(
    'assistive/saleOrder/getAppRequestListDetail',
  ),
  submit: post<unknown, { saleOrderNum: string; signBizId: Id; signBase64: string }>(
    '/assistive/saleOrder/spsConfirmArrival',
  ),
}
