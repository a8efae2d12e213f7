import { put } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** The user's own signature. */
export const userSign = {
  addSign: put<unknown, { userId: Id; sign: string }>('/assistive/center/addSign'),
}
