import { del, get, post } from '@/api/endpoint'

/** The personal centre. */
export const mine = {
  getInfo: get('/assistive/center/getInfo', { timeout: 60000 }),
  outLogin: del('/auth/logout'),
  uploadAvatar: post<unknown, object>('/assistive/center/uploadAvatar'),
}
