import { get } from '@/api/endpoint'

/** Lists of booked and executed adaptations. */
export const taskExecute = {
  getNoInfo: get('/assistive/adapt/getUnExecutedCusInfo'),
  getSuccessInfo: get('/assistive/adapt/getExecutedCusInfo'),
}
