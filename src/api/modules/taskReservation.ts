import { post, put, type Guarded } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'

export interface Booking {
  custId: Id
  appointTime: string
  isSyncAllo: boolean
}

/** Appointments for adaptations. */
export const taskReservation = {
  getNoInfo: post<AssistiveCustomerRow[], { custName: string; familyMemberPhone: string }>(
    '/assistive/adapt/getUnAppointCusInfo',
  ),
  getSuccessInfo: post<ServiceWorkOrder[], { custName: string; familyMemberPhone: string }>(
    '/assistive/adapt/getAppointCusInfo',
  ),
  giveUp: put<unknown, { custId: Id; giveupReason: string }>('/assistive/adapt/giveUp'),
  reservation: post<unknown, Guarded<Booking>>('/assistive/adapt/appointment'),
  reservation4Edit: put<unknown, Guarded<Booking & { workOrderId: Id }>>('/assistive/adapt/updateTime'),
}
