import { onScopeDispose, reactive } from 'vue'
import { config } from '@/config'
import { compressPhoto } from '@/platform/photo'
import type { BizFile } from '@/records/bizFile'
import type { Id } from '@/records/codes'
import {
  ALBUM,
  isFailed,
  isUploading,
  type PhotoGroup,
  type PhotoItem,
  type PhotoSource,
} from '@/records/photoItem'
import type { ApiResult } from '@/utils/request'
import { uploadForm } from '@/utils/upload'
import {
  drawWatermarkAndSave,
  isWatermarked,
  saveImageToPhotosAlbum,
  type Watermark,
} from '@/utils/watermark'
import { carryOut } from './carryOut'

type StoredPhoto = Partial<BizFile> & { md5?: string }
type Upload = (photo: File, bizId: Id | undefined, source: PhotoSource) => Promise<ApiResult<StoredPhoto>>

/** The upload of the execution pages: it tells whether the photo came from the camera. */
export const uploadTo =
  (path: string): Upload =>
  (file, bizId, source) =>
    uploadForm({ path, file, fields: { bizId, uploadSource: 1, sourceType: source } })

/**
 * The photos of a screen, in groups. Chosen photos show at once and are sent one after another, in the order chosen; a
 * failure marks its photo and the others go on.
 *
 *   const photos = usePhotoQueue(['before', 'after'], {
 *     upload: uploadTo('/careorder/nursing/uploadOrderPhoto'),
 *     remove: api.execute.deletePhoto,
 *     watermark: () => ({ person: order.careCustName, location: address }),
 *   })
 *   photos.load('before', order.preServicePicture, files)
 */
export function usePhotoQueue<Key extends string>(
  keys: readonly Key[],
  options: {
    upload: Upload
    /** Deletes a stored photo: by its id, or where the back end wants that by its address. */
    remove?: (bizFileId: Id) => Promise<ApiResult>
    removeUrl?: (url: string) => Promise<ApiResult>
    /** The card of each photo; without this photos are sent without one. */
    watermark?: () => Partial<Watermark>
    /** Runs before the first photo of each choice is sent, to find the address for the cards for instance. */
    ready?: (source: PhotoSource) => Promise<void>
    /** Whether a watermarked photo is also kept in the phone's album. */
    keepCopy?: (photo: { stored: boolean; source: PhotoSource }) => boolean
  },
) {
  const keepCopy = options.keepCopy ?? (({ stored }) => !stored || config.IS_SAVE_CAMERA)
  const groups = reactive(
    Object.fromEntries(keys.map((key): [string, PhotoGroup] => [key, { items: [] }])),
  ) as Record<Key, PhotoGroup>
  const queue = reactive({
    /** How the user chose last; the album until the photo picker tells. */
    source: ALBUM as PhotoSource,
    /** Photos that are still to be sent, over all groups. */
    waiting: [] as PhotoItem[],
  })
  let lastId = 0
  let work = Promise.resolve()

  /** A photo stays in the phone's memory as long as its preview has an address. */
  const letGo = ({ preview }: PhotoItem) => preview && URL.revokeObjectURL(preview)

  function show(photo: PhotoItem, file: File) {
    letGo(photo)
    Object.assign(photo, { file, preview: URL.createObjectURL(file) })
  }

  // what has not been sent by now is given up
  onScopeDispose(() =>
    Object.values<PhotoGroup>(groups).forEach((group) => group.items.splice(0).forEach(letGo)),
  )

  /** Shows the stored photos of a group. Photos not stored yet stay. */
  function load(key: Key, bizId: Id | undefined, files: Partial<BizFile>[] = []) {
    const group = groups[key]
    group.bizId = bizId
    const stored = bizId ? files.map(({ url = '', bizFileId }) => ({ url, bizFileId })) : []
    const isStored = (photo: PhotoItem) => !isUploading(photo) && !isFailed(photo)
    group.items.filter(isStored).forEach(letGo)
    group.items = [...stored, ...group.items.filter((photo) => !isStored(photo))]
  }

  function add(key: Key, files: File[]) {
    const { items } = groups[key]
    const photos = files.map((file) => {
      items.push({ url: '', id: `new-${++lastId}`, source: queue.source })
      const photo = items.at(-1)!
      show(photo, file)
      return photo
    })
    void send(key, photos)
  }

  const retry = (key: Key, index: number) => send(key, [groups[key].items[index]!])

  function send(key: Key, photos: PhotoItem[]) {
    photos.forEach((photo) => Object.assign(photo, { status: 'uploading', message: '上传中' }))
    queue.waiting.push(...photos)
    work = work.then(async () => {
      await options.ready?.(photos[0]!.source!).catch((error) => console.warn('photo queue:', error))
      for (const photo of photos) {
        if (groups[key].items.includes(photo)) await settle(photo, key)
        queue.waiting.splice(queue.waiting.indexOf(photo), 1)
      }
    })
    return work
  }

  async function settle(photo: PhotoItem, key: Key) {
    const answer = await process(photo, key).catch((error) => console.warn('photo queue:', error))
    const stored = answer?.code === 200 && answer.data?.url ? answer.data : undefined
    // loaded again meanwhile, the group has the stored photo already
    const { items } = groups[key]
    const twin = stored?.bizFileId ? items.findIndex((other) => other.bizFileId === stored.bizFileId) : -1
    if (twin >= 0) items.splice(twin, 1)
    Object.assign(photo, {
      status: stored ? 'success' : 'failed',
      message: stored ? '' : '上传失败',
      url: stored?.url ?? '',
      bizFileId: stored?.bizFileId,
      filename: stored?.filename,
      md5: stored?.md5,
    })
  }

  async function process(photo: PhotoItem, key: Key) {
    const { bizId } = groups[key]
    const [file, source] = [photo.file!, photo.source!]
    if (isWatermarked(file)) return options.upload(file, bizId, source)
    const card = options.watermark?.()
    const ready = card ? await drawWatermarkAndSave(file, card) : await compressPhoto(file)
    if (groups[key].items.includes(photo)) show(photo, ready)
    const answer = await options.upload(ready, bizId, source)
    if (card && keepCopy({ stored: answer.code === 200, source })) void saveImageToPhotosAlbum(ready)
    return answer
  }

  /** True once the photo is gone: at once when it was never stored, else when the back end has deleted it. */
  async function removeAt(key: Key, index: number): Promise<boolean> {
    const photo = groups[key].items[index]
    if (!photo) return false
    const { bizFileId, url } = photo
    const { remove, removeUrl } = options
    const request =
      removeUrl && url ? () => removeUrl(url) : remove && bizFileId ? () => remove(bizFileId) : undefined
    if (request && (await carryOut({ send: request, maskText: '删除中' })) !== 'done') return false
    letGo(photo)
    groups[key].items = groups[key].items.filter((other) => other !== photo)
    return true
  }

  return Object.assign(queue, { groups, load, add, retry, removeAt })
}
