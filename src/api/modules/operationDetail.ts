import { get, post, type Paged } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { Warehouse } from '@/records/leasing/warehouse'

/** Stock movements of a warehouse. */
export const operationDetail = {
  getOperationDetail: post<unknown, Paged<{ warehouseId: Id }>>('/assistive/allo/operationDetail'),
  getStore: get<Warehouse[]>('/assistive/allo/listWarehouse'),
}
