import { masked, notice } from '@/platform/feedback'
import { sameCode, type Id } from '@/records/codes'
import {
  isFailed,
  isSameFile,
  isStored,
  type PhotoGroup,
  type PhotoItem,
  type PhotoSource,
  type StoredPhoto,
} from '@/records/photoItem'
import { isEnded, tellFault, type ApiResult } from '@/utils/request'
import { hasComeBack, storedToken } from '@/utils/session'
import { isUnanswered, NO_ANSWER, NO_GROUP } from '@/utils/upload'
import { afterLogin } from './afterLogin'
import { takeStep } from './steps/takeStep'

export interface PhotoRequests {
  upload: (photo: File, bizId: Id | undefined, source: PhotoSource) => Promise<ApiResult<StoredPhoto>>
  /** What the back end holds of a file group; it also tells whether a photo has arrived whose answer was lost. */
  list?: (bizId: Id) => Promise<ApiResult<StoredPhoto[]>>
  /** Deletes a stored photo: by its id, or where the back end wants that by its address. */
  remove?: (bizFileId: Id) => Promise<ApiResult>
  /** The group has one photo, which is deleted without its id. */
  isSingle?: true
  removeUrl?: (url: string) => Promise<ApiResult>
  /** Deletes all photos of a file group, for screens that start with an empty one. */
  clear?: (bizId: Id) => Promise<ApiResult>
}

/** Why a photo has not arrived, as its tile tells it. */
const REASONS = { unanswered: '网络不稳，请重试', ended: '登录失效，请重新登录', stays: '已保存在手机' }

/** After a lost answer: what is late may still arrive, and the line may come back. */
const PAUSES = [0, 2000, 4000]

export function fail(photo: PhotoItem, reason?: string, stays = false) {
  Object.assign(photo, {
    status: 'failed',
    message: '上传失败',
    reason,
    stays,
    url: '',
    bizFileId: undefined,
  })
}

const has = (files: StoredPhoto[], file: StoredPhoto) => files.some((one) => isSameFile(one, file))

/** A photo stays in the phone's memory as long as its preview has an address. */
export function letGo(photo: PhotoItem) {
  if (photo.preview) URL.revokeObjectURL(photo.preview)
  photo.preview = undefined
}

/** The photos of one file group, on the screen and at the back end. They are sent one at a time. */
export function photoGroup(
  group: PhotoGroup,
  { upload, list, remove, isSingle, removeUrl, clear }: PhotoRequests,
) {
  /** Files that the back end is known to hold. */
  const known: StoredPhoto[] = []
  /** So many it had when it was last heard. */
  let held = 0
  /** These are all. While the back end refuses to tell, an unseen file could be an older one. */
  let knowsAll = !list
  const removed = new WeakSet<PhotoItem>()
  /** Files that are deleted: a list that was asked for before still has them. */
  const deleted: StoredPhoto[] = []
  /** Files that may be deleted, as the answer was lost: a list without them settles it. */
  const doubtful: StoredPhoto[] = []
  /** The photo that is on its way, or whose answer was lost: it may have arrived. */
  let open: PhotoItem | undefined
  /** Photos wait until the group has been read or emptied, or nobody can tell what it has. */
  let ready: Promise<unknown> | undefined

  /** Of the files that the back end holds, the one that nobody has seen is the photo whose answer has not come. */
  function findArrived(files: StoredPhoto[]) {
    const arrived = files.find((file) => !has(known, file))
    // addresses can be others in each answer: without an id there has to be one file more
    const isNew = arrived && (arrived.bizFileId || files.length > held)
    const settled = open && isNew && knowsAll && settle(open, arrived)
    known.push(...files)
    knowsAll = true
    const isMissing = (photo: PhotoItem) => has(doubtful, photo) && !has(files, photo)
    group.items.filter(isMissing).forEach(takeAway)
    held = files.length
    return settled
  }

  /** Resolves once a photo that has been removed meanwhile is gone: the next one may join the same group. */
  async function settle(photo: PhotoItem, stored: StoredPhoto) {
    if (isStored(photo)) return
    open = undefined
    known.push(stored)
    held++
    group.items = group.items.filter((other) => !isSameFile(other, stored))
    Object.assign(photo, stored, { status: 'success', message: '', reason: undefined })
    if (removed.has(photo)) await withdraw(photo)
  }

  const wasSentHere = ({ status }: PhotoItem) => Boolean(status)

  /** Shows what is stored. Photos not stored yet stay, and those that have arrived since the back end looked. */
  function show(listed: StoredPhoto[]) {
    void findArrived(listed)
    const files = listed.filter((file) => !has(deleted, file))
    group.items.filter(isStored).forEach(letGo)
    const idOf = (file: StoredPhoto) =>
      file.bizFileId || group.items.find((photo) => isSameFile(photo, file))?.bizFileId
    group.items = [
      ...files.map((file) => ({ url: file.url ?? '', bizFileId: idOf(file), filename: file.filename })),
      ...group.items.filter((photo) => wasSentHere(photo) && !(isStored(photo) && has(files, photo))),
    ]
  }

  function load(bizId: Id | undefined, files?: StoredPhoto[]) {
    const isOther = !sameCode(bizId, group.bizId)
    knowsAll &&= !isOther
    group.bizId = bizId
    const coming = read(bizId, files)
    if (isOther) ready = coming
    return coming
  }

  async function read(bizId: Id | undefined, files?: StoredPhoto[]) {
    group.unread = false
    if (files || !bizId || !list) return show(files ?? [])
    const answer = await afterLogin(() => list(bizId)).catch(tellFault)
    if (answer?.code === 200) return show(answer.data ?? [])
    group.unread = true
    if (answer) void notice(answer.msg)
  }

  /** Deletes what an unfinished visit has left in the group, before the first photo is sent. */
  function startEmpty(bizId: Id) {
    Object.assign(group, { bizId, anew: true })
    ready = clear?.(bizId).then(({ code }) => (knowsAll = code === 200), tellFault)
    return ready
  }

  /** Settles whether the last photo has arrived. False while no answer comes, undefined when it is refused. */
  async function makeSure(): Promise<boolean | undefined> {
    if (open && list && group.bizId) {
      const answer = await list(group.bizId).catch(() => undefined)
      if (!answer || isEnded(answer)) return false
      if (answer.code !== 200) return undefined
      await findArrived(answer.data ?? [])
    }
    open = undefined
    return true
  }

  async function makeSureSoon(photo: PhotoItem) {
    for (const pause of PAUSES) {
      await new Promise((resolve) => setTimeout(resolve, pause))
      if (await makeSure()) break
    }
    if (!isStored(photo)) open = photo // the back end can still be at it: the next upload asks again
  }

  async function attempt(photo: PhotoItem, file: File) {
    await ready
    // who tries again has decided
    if ((await makeSure()) === false && !photo.reason) return fail(photo, REASONS.unanswered)
    if (isStored(photo)) return
    const { items, most = Infinity } = group
    if (items.filter(isStored).length >= most) return fail(photo, `最多${most}张照片`)
    if (open) knowsAll = false // an unseen file could be the last photo
    open = photo
    const answer = await upload(file, group.bizId, photo.source!).catch(() => NO_ANSWER)
    if (answer.code === 200 && answer.data?.url) return settle(photo, answer.data)
    if (isUnanswered(answer)) await makeSureSoon(photo)
    else open = undefined
    if (isStored(photo)) return
    if (isUnanswered(answer)) return fail(photo, REASONS.unanswered)
    if (isEnded(answer)) return fail(photo, REASONS.ended)
    const stays = answer === NO_GROUP
    fail(photo, stays ? REASONS.stays : answer.msg, stays)
  }

  /**
   * When the session has ended since the photo was chosen (`token` is that moment's), the photo waits for its user to
   * come back.
   */
  async function send(photo: PhotoItem, file: File, token = storedToken()): Promise<void> {
    await attempt(photo, file)
    const wasCutOff = isFailed(photo) && token && token !== storedToken()
    if (!wasCutOff || !(await hasComeBack()) || !group.items.includes(photo)) return
    Object.assign(photo, { status: 'uploading', message: '上传中', reason: undefined })
    return send(photo, file)
  }

  function deletionOf({ url, bizFileId }: PhotoItem) {
    if (removeUrl && url) return () => removeUrl(url)
    if (remove && (bizFileId || (isSingle && url))) return () => remove(bizFileId ?? '')
  }

  const isGone = (photo: PhotoItem) =>
    list &&
    (async () => {
      const { code, data: files = [] } = await list(group.bizId!)
      if (code !== 200) return undefined
      if (has(files, photo)) return false
      // addresses can be others in each answer: without ids there has to be one file less
      const areKnown = photo.bizFileId && files.every(({ bizFileId }) => bizFileId)
      return areKnown || files.length < held || undefined
    })

  function takeAway(photo: PhotoItem) {
    letGo(photo)
    if (isStored(photo)) held--
    deleted.push({ url: photo.url, bizFileId: photo.bizFileId })
    group.items = group.items.filter((other) => other !== photo && !isSameFile(other, photo))
  }

  /** A photo that was removed while it was sent leaves the back end too; else the user sees that it is still there. */
  async function withdraw(photo: PhotoItem) {
    const answer = await deletionOf(photo)?.().catch(() => undefined)
    if (answer?.code === 200 || (await isGone(photo)?.().catch(() => false))) return takeAway(photo)
    removed.delete(photo)
    doubtful.push(photo)
    if (!has(group.items, photo)) group.items.push(photo)
    void notice('照片删除失败，请重新删除')
  }

  /** True once the photo is gone: at once when it was never stored, else when the back end has deleted it. */
  async function removeAt(index: number): Promise<boolean> {
    const photo = group.items[index]
    if (!photo) return false
    if (isFailed(photo) && photo === open) await masked('加载中', makeSure)
    const send = deletionOf(photo)
    if (!send && remove && isStored(photo)) {
      void notice('这张照片没有编号，不能删除')
      return false
    }
    const deletion = { send: send!, holds: isGone(photo), maskText: '加载中' }
    const outcome = send ? await takeStep(deletion) : 'done'
    if (outcome === 'unknown') doubtful.push(photo)
    // what is deleted by its address belongs to nothing yet: left behind, it shows nowhere
    if (outcome === 'refused' || (outcome === 'unknown' && !removeUrl)) return false
    removed.add(photo)
    takeAway(photo)
    return true
  }

  /** For files that are there and do not show: what is there beside them has arrived since. */
  const know = (files: StoredPhoto[]) => void findArrived(files)

  return { load, know, startEmpty, send, removeAt }
}
