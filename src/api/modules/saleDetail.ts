import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { RequestedCustomer, SaleOrder } from '@/records/leasing/saleOrder'
import type { ApiResult } from '@/utils/request'

/** A request that is being prepared answers its customers, an order or a return of one customer itself. */
interface GetCard {
  (request: { saleOrderNum: string }): Promise<ApiResult<RequestedCustomer[]>>
  (order: {
    saleOrderNum: string | null
    custId: Id | null
    isReturnOrder: boolean
  }): Promise<ApiResult<SaleOrder>>
}

/** One sale request, up to its arrival. */
export const saleDetail = {
  getCard: post<unknown, object>('assistive/saleOrder/getAppRequestListDetail') as GetCard,
  submit: post<unknown, { saleOrderNum: string | null; signBizId: Id; signBase64: string }>(
    '/assistive/saleOrder/spsConfirmArrival',
  ),
}
