import { watch } from 'vue'
import { api } from '@/api'
import { config } from '@/config'
import { accepted } from '@/flows/accepted'
import { locate } from '@/flows/locate'
import { uploadTo, usePhotoQueue } from '@/flows/usePhotoQueue'
import { ALBUM, CAMERA } from '@/records/photoItem'
import { PHOTO_GROUPS, type PhotoGroupKey } from './photoGroups'
import type { Visit } from './useVisit'

/** The photos of the visit. `askAddress` lets the nurse type the place that neither phone nor order tells. */
export function useVisitPhotos(visit: Visit, askAddress: () => Promise<string>) {
  let address = ''
  let typed: string | undefined
  let loaded = Promise.resolve()

  const queue = usePhotoQueue(
    PHOTO_GROUPS.map(({ key }) => key),
    {
      upload: uploadTo('/careorder/nursing/uploadOrderPhoto'),
      remove: (bizFileId) => api.execute.deletePhoto(bizFileId),
      async ready(source) {
        await loaded // a photo belongs to its file group, which comes with the stored ones
        address = (await locate())?.address || visit.order?.address || ''
        const needsAddress = !address && !(visit.appeals && source === ALBUM)
        if (needsAddress) typed ??= await askAddress()
      },
      watermark: () => ({ person: visit.order?.careCustName, location: address || typed }),
      keepCopy: ({ stored, source }) =>
        visit.appeals ? source === CAMERA : !stored || config.IS_SAVE_CAMERA,
    },
  )

  async function loadGroup(key: PhotoGroupKey) {
    const bizId = visit.order![key]
    const answer = bizId ? await accepted(() => api.execute.getPhoto(bizId), '') : undefined
    queue.load(key, bizId, answer?.data)
  }

  async function loadAbnormal() {
    const { careOrderId } = visit
    const answer = await accepted(() => api.execute.findCareOrderById({ careOrderId }), '')
    const { abnormalExplainPicture, abnormalExplainPictureBizFiles } = answer?.data ?? {}
    queue.load('abnormalExplainPicture', abnormalExplainPicture, abnormalExplainPictureBizFiles)
  }

  watch(
    () => visit.order,
    () => {
      const groups = PHOTO_GROUPS.map(({ key }) =>
        key === 'abnormalExplainPicture' ? loadAbnormal() : loadGroup(key),
      )
      loaded = Promise.all(groups).then(() => {})
    },
  )

  /** 0 shows a group's photos only. The medical-insurance form may follow after the sign-out. */
  function maxOf({ key, max }: (typeof PHOTO_GROUPS)[number]) {
    const shut = key === 'medicalInsurancePicture' ? visit.viewOnly && !visit.appeals : visit.closed
    return shut ? 0 : max
  }

  return { queue, maxOf }
}

export type VisitPhotos = ReturnType<typeof useVisitPhotos>
