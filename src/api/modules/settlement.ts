import { post } from '@/api/endpoint'
import type { NursingDetail, Settlement } from '@/records/care/careService'
import type { Id } from '@/records/codes'

/** Settlement of nursing orders. */
export const settlement = {
  getDetail: post<Settlement>('/careorder/nursing/balanceDetail'),
  getNursingDetail: post<NursingDetail, { careCustId: Id }>('/careorder/nursing/nursingDetail'),
}
