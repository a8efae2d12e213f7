import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { MaterialWorkOrder } from '@/records/leasing/materialWorkOrder'

interface OrderFilter {
  type: Code
  status: Code
  storeName: string
  year: Code
  monthType: Code
  /** Finished orders. */
  startTime?: string
  endTime?: string
}

interface MaterialCounts {
  sendPendingPickupCount: number
  sendInDeliveryCount: number
  returnPendingPickupCount: number
  returnInDeliveryCount: number
}

/** The drivers' materials orders. */
export const materialWorkOrder = {
  completeMaterialDriverOrder: post<unknown, { workOrderId: Id; sign: string }>(
    '/material/materialWorkOrder/completeDelivery',
  ),
  completeMaterialDriverReturnOrder: post<unknown, { workOrderIdList: Id[]; sign: string }>(
    '/material/materialWorkOrder/completeReturnOrder',
  ),
  /** The PDF's address arrives in `msg`. */
  downloadMaterialOutBound: post<unknown, { workOrderId: Id }>(
    '/material/materialWorkOrder/outBoundDownload',
  ),
  getMaterialDriverOrder: post<MaterialWorkOrder[], OrderFilter>('/material/materialWorkOrder/diverOrder'),
  getMaterialDriverOrderCount: post<MaterialCounts>('/material/materialWorkOrder/diverOrderCount'),
  getMaterialDriverOrderDetail: get.path<MaterialWorkOrder>(
    (workOrderId) => `/material/materialWorkOrder/detailById/${part(workOrderId)}`,
  ),
  getMaterialDriverReturnOrder: post<MaterialWorkOrder[], OrderFilter>(
    '/material/materialWorkOrder/diverReturnOrder',
  ),
  getMaterialDriverReturnOrderDetail: post<MaterialWorkOrder, { workOrderIdList: Id[] }>(
    '/material/materialWorkOrder/detailDiverReturnOrder',
  ),
  pickMaterialDriverOrder: post<unknown, { workOrderId: Id }>('/material/materialWorkOrder/pickOrder'),
  pickMaterialDriverReturnOrder: post<unknown, { workOrderIdList: Id[]; sign: string }>(
    '/material/materialWorkOrder/pickReturnOrder',
  ),
}
