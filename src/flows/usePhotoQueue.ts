import { onScopeDispose, reactive } from 'vue'
import { config } from '@/config'
import { notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { compressPhoto } from '@/platform/photo'
import type { Id } from '@/records/codes'
import { isDocument } from '@/records/documents'
import {
  ALBUM,
  isFailed,
  isOwed,
  isSettled,
  isStored,
  type PhotoGroup,
  type PhotoItem,
  type PhotoSource,
  type StoredPhoto,
} from '@/records/photoItem'
import { storedToken } from '@/utils/session'
import { uploadForm } from '@/utils/upload'
import {
  drawWatermarkAndSave,
  isWatermarked,
  saveImageToPhotosAlbum,
  type Watermark,
} from '@/utils/watermark'
import { fail, letGo, photoGroup, type PhotoRequests } from './photoGroup'

/** The upload of the execution pages: it tells whether the photo came from the camera. */
export const uploadTo =
  (path: string): PhotoRequests['upload'] =>
  (file, bizId, source) =>
    uploadForm({ path, file, fields: { bizId, uploadSource: 1, sourceType: source } })

const removalOf = ({ filename }: StoredPhoto) => ({
  message: `删除后无法恢复，确定删除${isDocument(filename) ? '这个文件' : '这张照片'}吗？`,
  confirm: '删除',
  cancel: '取消',
  warn: true,
})

/** Larger originals show once they are made smaller: the screen would stand still while it reads them. */
const SHOWN_AT_ONCE = 500_000

/**
 * The photos of a screen, in groups. Chosen photos are made ready and sent one after another, in the order chosen; a
 * failure marks its photo and the others go on.
 *
 *   const photos = usePhotoQueue(['before', 'after'], {
 *     upload: uploadTo('/careorder/nursing/uploadOrderPhoto'),
 *     list: api.execute.getPhoto,
 *     remove: api.execute.deletePhoto,
 *     watermark: () => ({ person: order.careCustName, location: address }),
 *   })
 *   photos.load('before', order.preServicePicture)
 *   <ImgUpload :photos="photos" group="before" :max="6" />
 *
 * `photoFault` (`@/records/photoItem`) tells why a record cannot go out with the photos of a group.
 */
export function usePhotoQueue<Key extends string>(
  keys: readonly Key[],
  options: PhotoRequests & {
    /** Why none of the chosen files is taken: one is too large, for instance. */
    refuse?: (files: File[]) => string | undefined
    /** The card of each photo; without this photos are sent without one. */
    watermark?: () => Partial<Watermark>
    /** Runs while the first photo of each choice is made ready, to find the address for the cards for instance. */
    ready?: (source: PhotoSource) => Promise<void>
    /** Whether a watermarked photo is also kept in the phone's album. */
    keepCopy?: (photo: { stored: boolean; source: PhotoSource }) => boolean
  },
) {
  const keepCopy = options.keepCopy ?? (({ stored }) => !stored || config.IS_SAVE_CAMERA)
  const groups = reactive(
    Object.fromEntries(keys.map((key): [string, PhotoGroup] => [key, { items: [] }])),
  ) as Record<Key, PhotoGroup>
  const groupOf = Object.fromEntries(keys.map((key) => [key, photoGroup(groups[key], options)])) as Record<
    Key,
    ReturnType<typeof photoGroup>
  >
  const queue = reactive({
    /** How the user chose last; the album until the photo picker tells. */
    source: ALBUM as PhotoSource,
    /** Photos that are still to be sent, over all groups. */
    waiting: [] as PhotoItem[],
  })
  let lastId = 0
  let making: Promise<unknown> = Promise.resolve()
  let sending: Promise<unknown> = Promise.resolve()

  const all = () => Object.values<PhotoGroup>(groups).flatMap(({ items }) => items)
  const page = usePage()
  page.onLoss(() => {
    const waiting = all().filter((photo) => !isSettled(photo))
    const unit = waiting.some(({ filename }) => isDocument(filename)) ? '个文件' : '张照片'
    if (waiting.length) return `还有${waiting.length}${unit}没有上传，离开会丢失`
    const isLost = Object.values<PhotoGroup>(groups).some(({ anew, items }) =>
      anew ? items.length : items.some(({ stays }) => stays),
    )
    return isLost ? '照片还没有提交，离开后需要重新拍照' : undefined
  })
  const giveUp = () =>
    Object.values<PhotoGroup>(groups).forEach(({ items }) => items.splice(0).forEach(letGo))
  let goesOn = false
  onScopeDispose(() => (goesOn ? sending.then(giveUp) : giveUp()))

  /** Takes chosen photos into a group that may hold `most`. */
  function add(key: Key, files: File[], most = Infinity) {
    const refusal = options.refuse?.(files)
    if (refusal) return void notice(refusal)
    const group = groups[key]
    group.most = most
    const photos = files.slice(0, Math.max(0, most - group.items.length)).map((file) => {
      const preview = file.size <= SHOWN_AT_ONCE ? URL.createObjectURL(file) : undefined
      const id = `new-${++lastId}`
      group.items.push({ url: '', id, source: queue.source, file, filename: file.name, preview })
      return group.items.at(-1)!
    })
    if (photos.length) void send(key, photos)
  }

  const retry = (key: Key, index: number) => send(key, [groups[key].items[index]!])

  /** While a photo is on its way, the next ones are made ready. */
  function send(key: Key, photos: PhotoItem[]) {
    photos.forEach((photo) => Object.assign(photo, { status: 'uploading', message: '上传中' }))
    queue.waiting.push(...photos)
    const token = storedToken()
    const isWanted = (photo: PhotoItem) => groups[key].items.includes(photo)

    const ready = making
      .then(() => options.ready?.(photos[0]!.source!))
      .catch((error) => console.warn('photo queue:', error))

    /** Undefined for a photo that has been removed, or is none. */
    async function make(photo: PhotoItem): Promise<File | undefined> {
      if (!isWanted(photo)) return
      try {
        const made = await finish(photo.file!, ready)
        if (!isWanted(photo)) return
        letGo(photo)
        Object.assign(photo, { file: made, preview: URL.createObjectURL(made) })
        await ready
        return made
      } catch (error) {
        console.warn('photo queue:', error)
        letGo(photo)
        fail(photo, '照片无法打开')
      }
    }

    for (const photo of photos) {
      const isNew = needsCard(photo.file!)
      const made = making.then(() => make(photo))
      making = made
      sending = sending.then(async () => {
        const file = await made
        if (file && isWanted(photo)) {
          const stayed = photo.stays
          await groupOf[key].send(photo, file, token)
          const stored = isStored(photo)
          const wantsCopy = photo.stays
            ? !stayed
            : (await isNew) && keepCopy({ stored, source: photo.source! })
          if (wantsCopy) saveImageToPhotosAlbum(file, { stored })
        }
        queue.waiting.splice(queue.waiting.indexOf(photo), 1)
      })
    }
    return sending
  }

  const needsCard = async (file: File) => !!options.watermark && !(await isWatermarked(file))

  /** The photo as it is sent. A document stays as it is; a photo with a card already gets no second one. */
  async function finish(file: File, ready: Promise<unknown>): Promise<File> {
    if (isDocument(file.name)) return file
    return (await needsCard(file))
      ? drawWatermarkAndSave(file, ready.then(options.watermark))
      : compressPhoto(file)
  }

  /** What came with the record the phone cannot send again: the user is asked before it is deleted. */
  async function removeAt(key: Key, index: number): Promise<boolean> {
    const photo = groups[key].items[index]
    if (photo && !photo.status && !(await page.ask(removalOf(photo)))) return false
    return groupOf[key].removeAt(groups[key].items.indexOf(photo!))
  }

  return Object.assign(queue, {
    groups,
    add,
    retry,
    /** Resolves when each photo chosen so far has been sent or has failed. */
    settled: () => sending,
    /** For a record that is stored without them: photos still arrive after the page has closed. False when one does not. */
    async arrive() {
      goesOn = true
      await sending
      return !all().some(isOwed)
    },
    /**
     * Shows what is stored of a group: the files that came with its record, else what the back end lists. Photos not
     * stored yet stay.
     */
    load(key: Key, bizId: Id | undefined, files?: StoredPhoto[]) {
      const staying = bizId ? groups[key].items.filter(({ stays }) => stays) : []
      // they have a group now, and go out as new ones do
      staying.forEach((photo) => Object.assign(photo, { stays: false, reason: undefined }))
      const loaded = groupOf[key].load(bizId, files)
      const idle = staying.filter(isFailed)
      if (idle.length) void send(key, idle)
      return loaded
    },
    /** For a group whose stored photos do not show: these are all that it has. */
    know: (key: Key, files: StoredPhoto[]) => groupOf[key].know(files),
    /** For a group that starts empty: what an unfinished visit has left in it is deleted before anything is sent. */
    startEmpty: (key: Key, bizId: Id) => groupOf[key].startEmpty(bizId),
    /** True once the photo is gone: at once when it was never stored, else when the back end has deleted it. */
    removeAt,
  })
}
