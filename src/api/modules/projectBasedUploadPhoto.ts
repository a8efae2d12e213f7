import { post } from '@/api/endpoint'
import type { BizFileGroup } from '@/records/bizFile'
import type { Id } from '@/records/codes'

/** File groups of the photos taken before, during and after the service. */
export interface ServicePhotoGroups {
  pictureBeforeService: Id
  pictureInService: Id
  pictureAfterService: Id
}

/** Service photos of a project's evaluation. */
export const projectBasedUploadPhoto = {
  deletePhoto: post<unknown, Id[]>('/file/batchDeleteBizFile'),
  getId: post<ServicePhotoGroups, { projectId?: Id }>('/valuation/picture/servicePictureInfo'),
  getPhoto: post<BizFileGroup[], Id[]>('/file/findBizFileByBizIdList'),
}
