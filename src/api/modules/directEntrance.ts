import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { Zone } from '@/records/zone'

/** Region and store picker of the long-term-care boards. */
export const directEntrance = {
  /** With an empty `parentId` the provinces, then a province's cities, their districts and these districts' stores. */
  getEntryData: post<Pick<Zone, 'zoneId' | 'zoneName'>[], { parentId: Id }>(
    '/system/zone/getDirectAccessToTheEntrance',
  ),
}
