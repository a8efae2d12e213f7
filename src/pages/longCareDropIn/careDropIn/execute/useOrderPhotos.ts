import { api } from '@/api'
import { useVisitPhotos } from '@/flows/care/useVisitPhotos'
import { uploadTo } from '@/flows/usePhotoQueue'
import type { Visit } from './useVisit'

/** In the order of the screen. */
const PHOTO_GROUPS = [
  { key: 'abnormalExplainPicture', title: '上传异常照片', max: 1 },
  { key: 'preServicePicture', title: '上传服务前照片', max: 6 },
  { key: 'inServicePicture', title: '上传服务中照片', max: 9 },
  { key: 'afterServicePicture', title: '上传服务后照片', max: 6 },
  { key: 'medicalInsurancePicture', title: '上传医保确认单', max: 9 },
] as const

export type PhotoGroupKey = (typeof PHOTO_GROUPS)[number]['key']

export const useOrderPhotos = (visit: Visit) =>
  useVisitPhotos(visit, {
    groups: PHOTO_GROUPS,
    upload: uploadTo('/careorder/nursing/uploadOrderPhoto'),
    list: api.execute.getPhoto,
    remove: api.execute.deletePhoto,
    order: () => visit.order,
    person: () => visit.order?.careCustName,
    known: () => visit.order?.address,
    files: (key) =>
      key === 'abnormalExplainPicture' ? visit.order?.abnormalExplainPictureBizFiles : undefined,
    /** The medical-insurance form may follow after the sign-out. */
    isShut: (key) => (key === 'medicalInsurancePicture' ? visit.viewOnly && !visit.appeals : visit.closed),
  })

export type OrderPhotos = ReturnType<typeof useOrderPhotos>
