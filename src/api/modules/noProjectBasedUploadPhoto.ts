import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Service photos of an evaluation without a project. */
export const noProjectBasedUploadPhoto = {
  batchDeleteBizFile: post<unknown, Id[]>('/file/batchDeleteBizFile'),
  findBizFileByBizIdList: post<unknown, Id[]>('/file/findBizFileByBizIdList'),
  servicePictureInfo: post<unknown, object>('/valuation/picture/servicePictureInfo'),
}
