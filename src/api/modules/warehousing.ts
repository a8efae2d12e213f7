import { get, part, post, type Guarded } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'

/** Intake at a disinfection centre. */
export const warehousing = {
  addLease: get.path<LeaseDevice>((nuiqueCode) => `/assistive/adapt/getAstDetail/${part(nuiqueCode)}`),
  checkLease: post<unknown, { nuiqueCode: string; disinfectId: Id }>('/assistive/allo/getAwaitingDisinfect'),
  submit: post<unknown, Guarded<{ params: string }>>('/assistive/allo/warehousing'),
}
