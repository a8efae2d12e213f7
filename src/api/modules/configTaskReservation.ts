import { post, put } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Appointments for configurations. */
export const configTaskReservation = {
  appointment: post<unknown, { custId: Id; appointTime: string; operIdentification: Id }>(
    '/assistive/allo/appointment',
  ),
  getNewInfo: post<unknown, { custName: string; familyMemberPhone: string }>(
    '/assistive/allo/incrementCustomer',
  ),
  getOldInfo: post<unknown, { custName: string; familyMemberPhone: string }>('/assistive/allo/stockCustomer'),
  newPut: put<unknown, { custId: Id; cancelReason: string }>('/assistive/allo/cancel'),
  oldPut: put<unknown, { custId: Id; workOrderId: Id; giveupAlloReason: string }>('/assistive/allo/giveUp'),
}
