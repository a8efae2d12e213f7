import { post } from '@/api/endpoint'
import type { BizFileGroup } from '@/records/bizFile'
import type { Id } from '@/records/codes'
import type { ServicePhotoGroups } from './projectBasedUploadPhoto'

/** Service photos of an evaluation without a project. */
export const noProjectBasedUploadPhoto = {
  batchDeleteBizFile: post<unknown, Id[]>('/file/batchDeleteBizFile'),
  findBizFileByBizIdList: post<BizFileGroup[], Id[]>('/file/findBizFileByBizIdList'),
  servicePictureInfo: post<ServicePhotoGroups, { workOrderId: Id }>('/valuation/picture/servicePictureInfo'),
}
