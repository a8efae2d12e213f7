import { get } from '@/api/endpoint'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'

/** Lists of booked and executed configurations. */
export const configTaskExecute = {
  getNoInfo: get<ServiceWorkOrder[]>('/assistive/allo/getUnExecutedCusInfo'),
  getSuccessInfo: get<ServiceWorkOrder[]>('/assistive/allo/getExecutedCusInfo'),
}
