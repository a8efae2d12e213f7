import { get, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Disinfection centres and the units in them. */
export const warehouseList = {
  getAstList: post<unknown, { nuiqueCode: string; operateStatus: Code; disinfectId?: Id }>(
    '/assistive/allo/queryLease',
  ),
  getWarehouse: get('/assistive/allo/listWarehouseDis'),
}
