import { post, put, type Guarded, type Paged } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'
import type { Booking } from './taskReservation'

/** Appointments made from the sales staff's customer lists. */
export const reservation = {
  adaptGiveUp: put<unknown, { custId: Id; giveupReason: string }>('/assistive/adapt/giveUp'),
  adaptReservation: post<unknown, Guarded<Booking & { receivingOrderId?: Id }>>(
    '/assistive/adapt/appointment',
  ),
  allAppointment: post<unknown, Guarded<{ custId: Id; appointTime: string }>>('/assistive/allo/appointment'),
  alloGiveUp: put<unknown, { custId: Id; cancelReason: string }>('/assistive/allo/cancel'),
  getList: post<AssistiveCustomerRow[], Paged<{ custName: string; familyMemberPhone: string }>>(
    '/assistive/adapt/getUnAppointCusInfo',
  ),
}
