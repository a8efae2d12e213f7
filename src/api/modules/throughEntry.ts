import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { Zone } from '@/records/zone'

/** Region picker of the leasing managers. */
export const throughEntry = {
  /** Without an argument the top level. */
  listZoneByParent: post<Zone[], { parentId: Id } | undefined>('/system/zone/listZoneByParent'),
  queryCityInfoAll: post<{ city: string; zoneId: Id }, { roleKey: string }>(
    '/assistive/adapt/queryCityInfoAll',
  ),
}
