import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** The drivers' materials orders. */
export const materialWorkOrder = {
  completeMaterialDriverOrder: post<unknown, { workOrderId: Id; sign: string }>(
    '/material/materialWorkOrder/completeDelivery',
  ),
  completeMaterialDriverReturnOrder: post<unknown, { workOrderIdList: Id[]; sign: string }>(
    '/material/materialWorkOrder/completeReturnOrder',
  ),
  downloadMaterialOutBound: post<unknown, { workOrderId: Id }>(
    '/material/materialWorkOrder/outBoundDownload',
  ),
  getMaterialDriverOrder: post<
    unknown,
    {
      status: Code
      storeName: string
      monthType: Code
      year: Code
      type: Code
      startTime?: string
      endTime?: string
    }
  >('/material/materialWorkOrder/diverOrder'),
  getMaterialDriverOrderCount: post('/material/materialWorkOrder/diverOrderCount'),
  getMaterialDriverOrderDetail: get.path(
    (workOrderId) => `/material/materialWorkOrder/detailById/${part(workOrderId)}`,
  ),
  getMaterialDriverReturnOrder: post<
    unknown,
    {
      status: Code
      storeName: string
      monthType: Code
      year: Code
      type: Code
      startTime?: string
      endTime?: string
    }
  >('/material/materialWorkOrder/diverReturnOrder'),
  getMaterialDriverReturnOrderDetail: post<unknown, { workOrderIdList: Id[] }>(
    '/material/materialWorkOrder/detailDiverReturnOrder',
  ),
  pickMaterialDriverOrder: post<unknown, { workOrderId: Id }>('/material/materialWorkOrder/pickOrder'),
  pickMaterialDriverReturnOrder: post<unknown, { workOrderIdList: Id[]; sign: string }>(
    '/material/materialWorkOrder/pickReturnOrder',
  ),
}
