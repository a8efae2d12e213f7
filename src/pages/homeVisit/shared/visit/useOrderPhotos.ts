import { api } from '@/api'
import { useVisitPhotos } from '@/flows/care/useVisitPhotos'
import { uploadTo } from '@/flows/usePhotoQueue'
import { tellOutcome } from '@/platform/feedback'
import type { Id } from '@/records/codes'
import type { Visit } from './useVisit'

/** In the order of the screen. */
const PHOTO_GROUPS = [
  { key: 'abnormalExplainPicture', title: '上传异常照片', max: 1 },
  { key: 'preServicePicture', title: '上传服务前照片', max: 9 },
  { key: 'inServicePicture', title: '上传服务中照片', max: 9 },
  { key: 'afterServicePicture', title: '上传服务后照片', max: 9 },
] as const

async function remove(bizFileId: Id) {
  const answer = await api.homeVisitHlyWorkOrder.delBizFile({ bizFileId })
  if (answer.code === 200) void tellOutcome('删除成功')
  return answer
}

export const useOrderPhotos = (visit: Visit) =>
  useVisitPhotos(visit, {
    groups: visit.role.remark ? PHOTO_GROUPS : [],
    upload: uploadTo('/projectcareorder/projectFile/uploadFile'),
    list: api.homeVisitHlyWorkOrder.getFile,
    remove,
    order: () => visit.record?.order,
    person: () => visit.record?.customer.careCustName,
  })

export type OrderPhotos = ReturnType<typeof useOrderPhotos>
