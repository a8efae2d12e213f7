import { watch } from 'vue'
import { api } from '@/api'
import { config } from '@/config'
import { uploadTo, usePhotoQueue } from '@/flows/usePhotoQueue'
import { usePhotoPlace } from '@/flows/visit/usePhotoPlace'
import { ALBUM, CAMERA } from '@/records/photoItem'
import { PHOTO_GROUPS } from './photoGroups'
import type { Visit } from './useVisit'

/** The photos of the visit, each with its place. */
export function useVisitPhotos(visit: Visit) {
  const place = usePhotoPlace()
  const photos = usePhotoQueue(
    PHOTO_GROUPS.map(({ key }) => key),
    {
      upload: uploadTo('/projectcareorder/projectFile/uploadFile'),
      list: api.homeVisitHlyWorkOrder.getFile,
      remove: (bizFileId) => api.homeVisitHlyWorkOrder.delBizFile({ bizFileId }),
      ready: (source) => place.ready(!(visit.appeals && source === ALBUM)),
      watermark: () => ({ person: visit.record?.customer.careCustName, location: place.text() }),
      keepCopy: ({ stored, source }) =>
        visit.appeals ? source === CAMERA : !stored || config.IS_SAVE_CAMERA,
    },
  )
  PHOTO_GROUPS.forEach(({ key }) =>
    watch(
      () => visit.record?.order[key],
      (bizId) => photos.load(key, bizId),
    ),
  )
  return Object.assign(photos, { place })
}

export type VisitPhotos = ReturnType<typeof useVisitPhotos>
