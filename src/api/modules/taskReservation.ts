import { post, put } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Appointments for adaptations. */
export const taskReservation = {
  getNoInfo: post<unknown, { custName: string; familyMemberPhone: string }>(
    '/assistive/adapt/getUnAppointCusInfo',
  ),
  getSuccessInfo: post<unknown, { custName: string; familyMemberPhone: string }>(
    '/assistive/adapt/getAppointCusInfo',
  ),
  giveUp: put<unknown, { custId: Id; giveupReason: string }>('/assistive/adapt/giveUp'),
  reservation: post<
    unknown,
    { custId: Id; appointTime: string; isSyncAllo: boolean; operIdentification: Id }
  >('/assistive/adapt/appointment'),
  reservation4Edit: put<unknown, object>('/assistive/adapt/updateTime'),
}
