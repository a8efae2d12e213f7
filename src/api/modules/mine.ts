import { del, get, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { UserInfo } from '@/records/userInfo'

/** The personal centre. */
export const mine = {
  getInfo: get<UserInfo>('/assistive/center/getInfo', { timeout: 60000 }),
  outLogin: del('/auth/logout'),
  /** The picture as a data URL. */
  uploadAvatar: post<unknown, { avatar: string; userId: Id }>('/assistive/center/uploadAvatar'),
}
