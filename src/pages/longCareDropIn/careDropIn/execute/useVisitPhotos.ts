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
  const place = usePhotoPlace({ known: () => visit.order?.address })
  const photos = usePhotoQueue(
    PHOTO_GROUPS.map(({ key }) => key),
    {
      upload: uploadTo('/careorder/nursing/uploadOrderPhoto'),
      list: api.execute.getPhoto,
      remove: api.execute.deletePhoto,
      ready: (source) => place.ready(!(visit.appeals && source === ALBUM)),
      watermark: () => ({ person: visit.order?.careCustName, location: place.text() }),
      keepCopy: ({ stored, source }) =>
        visit.appeals ? source === CAMERA : !stored || config.IS_SAVE_CAMERA,
    },
  )

  // the file groups belong to the order; some may come with its sign-in
  PHOTO_GROUPS.forEach(({ key }) =>
    watch(
      () => visit.order?.[key],
      (bizId) => photos.load(key, bizId),
    ),
  )

  /** 0 shows a group's photos only. The medical-insurance form may follow after the sign-out. */
  function maxOf({ key, max }: (typeof PHOTO_GROUPS)[number]) {
    const shut = key === 'medicalInsurancePicture' ? visit.viewOnly && !visit.appeals : visit.closed
    return shut ? 0 : max
  }

  return Object.assign(photos, { place, maxOf })
}

export type VisitPhotos = ReturnType<typeof useVisitPhotos>
