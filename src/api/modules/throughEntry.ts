import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Region picker of the leasing managers. */
export const throughEntry = {
  listZoneByParent: post<unknown, { parentId: Id } | undefined>('/system/zone/listZoneByParent'),
  queryCityInfoAll: post<unknown, { roleKey: string }>('/assistive/adapt/queryCityInfoAll'),
}
