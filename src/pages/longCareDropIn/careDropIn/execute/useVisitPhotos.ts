import { reactive, watch } from 'vue'
import { api } from '@/api'
import { config } from '@/config'
import { accepted } from '@/flows/accepted'
import { recentPlace } from '@/flows/sign/locate'
import { uploadTo, usePhotoQueue } from '@/flows/usePhotoQueue'
import type { BizFile } from '@/records/bizFile'
import type { Id } from '@/records/codes'
import { ALBUM, CAMERA } from '@/records/photoItem'
import { PHOTO_GROUPS, type PhotoGroupKey } from './photoGroups'
import type { Visit } from './useVisit'

type StoredGroup = [bizId?: Id, files?: BizFile[]]

/** The photos of the visit. `askAddress` lets the nurse type the place that neither phone nor order tells. */
export function useVisitPhotos(visit: Visit, askAddress: () => Promise<string>) {
  let address = ''
  let typed: string | undefined
  let loaded: Promise<unknown> | undefined

  const queue = usePhotoQueue(
    PHOTO_GROUPS.map(({ key }) => key),
    {
      upload: uploadTo('/careorder/nursing/uploadOrderPhoto'),
      list: api.execute.getPhoto,
      remove: (bizFileId) => api.execute.deletePhoto(bizFileId),
      async ready(source) {
        await loaded // a photo belongs to its file group, which comes with the stored ones
        address = (await recentPlace())?.address || visit.order?.address || ''
        const needsAddress = !address && !(visit.appeals && source === ALBUM)
        if (needsAddress) typed ??= await askAddress()
      },
      watermark: () => ({ person: visit.order?.careCustName, location: address || typed }),
      keepCopy: ({ stored, source }) =>
        visit.appeals ? source === CAMERA : !stored || config.IS_SAVE_CAMERA,
    },
  )

  /** Groups whose stored photos did not arrive. */
  const unread = reactive(new Set<PhotoGroupKey>())

  /** What is stored of a group: its id, and its photos. */
  async function stored(key: PhotoGroupKey): Promise<StoredGroup | undefined> {
    if (key === 'abnormalExplainPicture') {
      const { careOrderId } = visit
      const answer = await accepted(() => api.execute.findCareOrderById({ careOrderId }))
      if (!answer?.data) return undefined
      const { abnormalExplainPicture, abnormalExplainPictureBizFiles } = answer.data
      return [abnormalExplainPicture, abnormalExplainPictureBizFiles ?? []]
    }
    const bizId = visit.order![key]
    if (!bizId) return [bizId]
    const answer = await accepted(() => api.execute.getPhoto(bizId))
    return answer && [bizId, answer.data ?? []]
  }

  async function load(key: PhotoGroupKey) {
    unread.delete(key)
    const group = await stored(key)
    if (group) return queue.load(key, ...group)
    unread.add(key)
    queue.groups[key].bizId ??= visit.order![key] // new photos can be sent all the same
  }

  const loadAll = (keys: PhotoGroupKey[]) => (loaded = Promise.all(keys.map(load)))
  watch(
    () => visit.order,
    () => loadAll(PHOTO_GROUPS.map(({ key }) => key)),
  )

  /** 0 shows a group's photos only. The medical-insurance form may follow after the sign-out. */
  function maxOf({ key, max }: (typeof PHOTO_GROUPS)[number]) {
    const shut = key === 'medicalInsurancePicture' ? visit.viewOnly && !visit.appeals : visit.closed
    return shut ? 0 : max
  }

  return { queue, unread, loadAgain: () => loadAll([...unread]), maxOf }
}

export type VisitPhotos = ReturnType<typeof useVisitPhotos>
