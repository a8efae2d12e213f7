import { get, post, type Paged } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { StockOperation } from '@/records/leasing/stockLine'
import type { Warehouse } from '@/records/leasing/warehouse'

/** Stock movements of a warehouse. */
export const operationDetail = {
  getOperationDetail: post<StockOperation[], Paged<{ warehouseId: Id }>>('/assistive/allo/operationDetail'),
  getStore: get<Warehouse[]>('/assistive/allo/listWarehouse'),
}
