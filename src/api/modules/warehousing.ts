import { get, part, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Intake at a disinfection centre. */
export const warehousing = {
  addLease: get.path((nuiqueCode) => `/assistive/adapt/getAstDetail/${part(nuiqueCode)}`),
  checkLease: post<unknown, { nuiqueCode: string; disinfectId: Id }>('/assistive/allo/getAwaitingDisinfect'),
  submit: post<unknown, { params: string; operIdentification: Id }>('/assistive/allo/warehousing'),
}
