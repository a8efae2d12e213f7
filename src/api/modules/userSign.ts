import { put } from '@/api/endpoint'

/** The user's own signature. */
export const userSign = {
  addSign: put<unknown, object>('/assistive/center/addSign'),
}
