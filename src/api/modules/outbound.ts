import { get, part, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Outbound and return at a delivery point. */
export const outbound = {
  addAst: get('assistive/allo/getCurDayAllo'),
  addCard: post<unknown, { astId: Id; warehouseId: Id }>('/assistive/allo/getAstProductList'),
  addLease: get.path((nuiqueCode) => `/assistive/adapt/getAstDetail/${part(nuiqueCode)}`),
  getNameList: get('/assistive/allo/getAstList'),
  getWarehouse: get('/assistive/allo/listWarehouse'),
  requisitionList: post('assistive/allo/requisitionList'),
  returnWarehouse: post<unknown, object>('assistive/allo/returnWarehouse'),
  submit: post<unknown, { params: string; userId: Id; userName: string; operIdentification: Id }>(
    '/assistive/allo/outbound',
  ),
}
