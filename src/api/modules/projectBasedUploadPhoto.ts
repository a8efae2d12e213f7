import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Service photos of a project's evaluation. */
export const projectBasedUploadPhoto = {
  deletePhoto: post<unknown, Id[]>('/file/batchDeleteBizFile'),
  getId: post<unknown, object>('/valuation/picture/servicePictureInfo'),
  getPhoto: post<unknown, Id[]>('/file/findBizFileByBizIdList'),
}
