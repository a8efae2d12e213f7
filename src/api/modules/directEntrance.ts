import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Region and store picker of the long-term-care boards. */
export const directEntrance = {
  getEntryData: post<unknown, { parentId: Id }>('/system/zone/getDirectAccessToTheEntrance'),
}
