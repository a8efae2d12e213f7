import { post, put, type Guarded } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'

/** Booked configurations and their times. */
export const reservedConfigurationSheet = {
  getCardInfo: post<ServiceWorkOrder[], { custName: string; familyMemberPhone: string }>(
    '/assistive/allo/getAppointCusInfo',
  ),
  updateTime: put<unknown, Guarded<{ workOrderId: Id; appointTime: string }>>('/assistive/allo/updateTime'),
}
