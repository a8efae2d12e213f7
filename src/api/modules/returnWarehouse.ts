import { post, type Guarded } from '@/api/endpoint'

/** Return of disinfected units to a warehouse. */
export const returnWarehouse = {
  submit: post<unknown, Guarded<{ params: string }>>('/assistive/allo/leaseReturn'),
}
