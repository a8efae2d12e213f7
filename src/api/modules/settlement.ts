import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Settlement of nursing orders. */
export const settlement = {
  getDetail: post<unknown, object | undefined>('/careorder/nursing/balanceDetail'),
  getNursingDetail: post<unknown, { careCustId: Id }>('/careorder/nursing/nursingDetail'),
}
