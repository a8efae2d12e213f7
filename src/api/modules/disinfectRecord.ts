import { del, get, part, post, type Guarded } from '@/api/endpoint'
import type { Id } from '@/records/codes'

interface Disinfection {
  assistiveLeaseId: Id
  address: string
  lnglat: string
  zoneId?: Id
  fileDtoList?: object[]
}

/** Disinfection of a unit. */
export const disinfectRecord = {
  deletePhoto: del.path((bizFileId) => `/assistive/allo/deletePhoto/${part(bizFileId)}`),
  getInfo: get.path((assistiveLeaseId) => `/assistive/allo/getLeaseDetail/${part(assistiveLeaseId)}`),
  submit: post<unknown, Guarded<Disinfection>>('/assistive/allo/editLeaseStatus'),
}
