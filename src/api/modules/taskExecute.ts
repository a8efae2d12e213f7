import { get } from '@/api/endpoint'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'

/** Lists of booked and executed adaptations. */
export const taskExecute = {
  getNoInfo: get<ServiceWorkOrder[]>('/assistive/adapt/getUnExecutedCusInfo'),
  getSuccessInfo: get<ServiceWorkOrder[]>('/assistive/adapt/getExecutedCusInfo'),
}
