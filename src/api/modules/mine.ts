import { del, get, post } from '@/api/endpoint'
import type { UserInfo } from '@/records/userInfo'

/** The personal centre. */
export const mine = {
  getInfo: get<UserInfo>('/assistive/center/getInfo', { timeout: 60000 }),
  outLogin: del('/auth/logout'),
  uploadAvatar: post<unknown, object>('/assistive/center/uploadAvatar'),
}
