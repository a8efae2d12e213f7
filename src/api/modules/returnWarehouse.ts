import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Return of disinfected units to a warehouse. */
export const returnWarehouse = {
  submit: post<unknown, { params: string; operIdentification: Id }>('/assistive/allo/leaseReturn'),
}
