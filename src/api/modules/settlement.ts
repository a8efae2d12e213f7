import { post } from '@/api/endpoint'

/** Settlement of nursing orders. */
export const settlement = {
  getDetail: post<unknown, object>('/careorder/nursing/balanceDetail'),
  getNursingDetail: post<unknown, object>('/careorder/nursing/nursingDetail'),
}
