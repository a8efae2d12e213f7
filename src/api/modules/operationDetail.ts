import { get, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Stock movements of a warehouse. */
export const operationDetail = {
  getOperationDetail: post<unknown, { warehouseId: Id; pageNum: number; pageSize: number }>(
    '/assistive/allo/operationDetail',
  ),
  getStore: get('/assistive/allo/listWarehouse'),
}
