import { del, get, part, post, type Guarded } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'

interface Disinfection {
  assistiveLeaseId: Id
  address: string
  lnglat: string
  zoneId?: Id
  /** The photos, in a group without an id of its own. */
  fileDtoList?: { bizId: ''; fileDtoList: { url: string; name: string }[] }
}

/** Disinfection of a unit. */
export const disinfectRecord = {
  deletePhoto: del.path((bizFileId) => `/assistive/allo/deletePhoto/${part(bizFileId)}`),
  getInfo: get.path<LeaseDevice>(
    (assistiveLeaseId) => `/assistive/allo/getLeaseDetail/${part(assistiveLeaseId)}`,
  ),
  submit: post<unknown, Guarded<Disinfection>>('/assistive/allo/editLeaseStatus'),
}
