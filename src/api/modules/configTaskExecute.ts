import { get } from '@/api/endpoint'

/** Lists of booked and executed configurations. */
export const configTaskExecute = {
  getNoInfo: get('/assistive/allo/getUnExecutedCusInfo'),
  getSuccessInfo: get('/assistive/allo/getExecutedCusInfo'),
}
