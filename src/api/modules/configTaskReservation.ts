import { post, put, type Guarded } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'

/** Appointments for configurations. */
export const configTaskReservation = {
  appointment: post<unknown, Guarded<{ custId: Id; appointTime: string }>>('/assistive/allo/appointment'),
  getNewInfo: post<AssistiveCustomerRow[], { custName: string; familyMemberPhone: string }>(
    '/assistive/allo/incrementCustomer',
  ),
  getOldInfo: post<AssistiveCustomerRow[], { custName: string; familyMemberPhone: string }>(
    '/assistive/allo/stockCustomer',
  ),
  newPut: put<unknown, { custId: Id; cancelReason: string }>('/assistive/allo/cancel'),
  oldPut: put<unknown, ({ custId: Id } | { workOrderId: Id }) & { giveupAlloReason: string }>(
    '/assistive/allo/giveUp',
  ),
}
