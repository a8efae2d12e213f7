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
import { accepted } from './accepted'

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
  let closed = false
  let work = Promise.resolve()

  function show(photo: PhotoItem, file: File) {
    if (photo.preview) URL.revokeObjectURL(photo.preview)
    Object.assign(photo, { file, preview: URL.createObjectURL(file) })
  }

  onScopeDispose(() => {
    closed = true // what has not been sent by now is given up
    const photos = Object.values<PhotoGroup>(groups).flatMap((group) => group.items)
    photos.forEach((photo) => photo.preview && URL.revokeObjectURL(photo.preview))
  })

  /** Shows the stored photos of a group. Photos not stored yet stay. */
  function load(key: Key, bizId: Id | undefined, files: Partial<BizFile>[] = []) {
    const group = groups[key]
    group.bizId = bizId
    const stored = bizId ? files.map(({ url = '', bizFileId }) => ({ url, bizFileId })) : []
    group.items = [...stored, ...group.items.filter((photo) => isUploading(photo) || isFailed(photo))]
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
        const group = groups[key]
        if (!closed && group.items.includes(photo)) await settle(photo, group.bizId)
        queue.waiting.splice(queue.waiting.indexOf(photo), 1)
      }
    })
    return work
  }

  async function settle(photo: PhotoItem, bizId: Id | undefined) {
    const answer = await process(photo, bizId).catch((error) => console.warn('photo queue:', error))
    const stored = answer?.code === 200 && answer.data?.url ? answer.data : undefined
    Object.assign(photo, {
      status: stored ? 'success' : 'failed',
      message: stored ? '' : '上传失败',
      url: stored?.url ?? '',
      bizFileId: stored?.bizFileId,
      filename: stored?.filename,
      md5: stored?.md5,
    })
  }

  async function process(photo: PhotoItem, bizId: Id | undefined) {
    const [file, source] = [photo.file!, photo.source!]
    if (isWatermarked(file)) return options.upload(file, bizId, source)
    const card = options.watermark?.()
    const ready = card ? await drawWatermarkAndSave(file, card) : await compressPhoto(file)
    show(photo, ready)
    const answer = await options.upload(ready, bizId, source)
    if (card && keepCopy({ stored: answer.code === 200, source })) void saveImageToPhotosAlbum(ready)
    return answer
  }

  /** True once the photo is gone: at once when it was never stored, else when the back end has deleted it. */
  async function removeAt(key: Key, index: number): Promise<boolean> {
    const { items } = groups[key]
    const photo = items[index]
    if (!photo) return false
    const { bizFileId, url } = photo
    const { remove, removeUrl } = options
    const request =
      removeUrl && url ? () => removeUrl(url) : remove && bizFileId ? () => remove(bizFileId) : undefined
    if (request && !(await accepted(request))) return false
    items.splice(items.indexOf(photo), 1)
    return true
  }

  return Object.assign(queue, { groups, load, add, retry, removeAt })
}
