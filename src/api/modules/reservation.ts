import { post, put } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Appointments made from the sales staff's customer lists. */
export const reservation = {
  adaptGiveUp: put<unknown, { custId: Id; giveupReason: string }>('/assistive/adapt/giveUp'),
  adaptReservation: post<
    unknown,
    { custId: Id; appointTime: string; isSyncAllo: boolean; operIdentification: Id; receivingOrderId?: Id }
  >('/assistive/adapt/appointment'),
  allAppointment: post<unknown, { custId: Id; appointTime: string; operIdentification: Id }>(
    '/assistive/allo/appointment',
  ),
  alloGiveUp: put<unknown, { custId: Id; cancelReason: string }>('/assistive/allo/cancel'),
  getList: post<unknown, { custName: string; familyMemberPhone: string; pageNum: number; pageSize: number }>(
    '/assistive/adapt/getUnAppointCusInfo',
  ),
}
