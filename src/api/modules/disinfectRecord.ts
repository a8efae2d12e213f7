import { del, get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Disinfection of a unit. */
export const disinfectRecord = {
  deletePhoto: del.path((bizFileId) => `/assistive/allo/deletePhoto/${part(bizFileId)}`),
  getInfo: get.path((assistiveLeaseId) => `/assistive/allo/getLeaseDetail/${part(assistiveLeaseId)}`),
  submit: post<
    unknown,
    {
      assistiveLeaseId: Id
      address: string
      lnglat: string
      operIdentification: Id
      fileDtoList?: Code[]
      zoneId?: Id
    }
  >('/assistive/allo/editLeaseStatus'),
}
