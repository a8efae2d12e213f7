import { get, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'
import type { Warehouse } from '@/records/leasing/warehouse'

/** Disinfection centres and the units in them. */
export const warehouseList = {
  getAstList: post<LeaseDevice[], { nuiqueCode: string; operateStatus: Code; disinfectId?: Id }>(
    '/assistive/allo/queryLease',
  ),
  getWarehouse: get<Warehouse[]>('/assistive/allo/listWarehouseDis'),
}
