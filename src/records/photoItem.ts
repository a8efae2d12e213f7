import type { BizFile } from './bizFile'
import { sameCode, type Id } from './codes'

/** Where a photo came from, as the back end wants to know it. */
export const CAMERA = 1
export const ALBUM = 2
export type PhotoSource = typeof CAMERA | typeof ALBUM

/** What a back end answers for a stored photo. Endpoints differ in what they tell beside the address. */
export interface StoredPhoto extends Partial<BizFile> {
  name?: string
  md5?: string
}

/** A photo of a group. One that came with the record has no status: it counts as stored. */
export interface PhotoItem extends StoredPhoto {
  /** The address of the stored photo; empty until there is one. */
  url: string
  status?: 'uploading' | 'success' | 'failed'
  message?: string
  /** Why it failed, where that helps the user. */
  reason?: string
  /** Its record names no group that it could go to: it stays on the phone, and keeps nobody waiting. */
  stays?: boolean
  /** What is on the phone: its own name, the photo, where it came from, and an address under which it shows. */
  id?: string
  file?: File
  source?: PhotoSource
  preview?: string
}

export const isUploading = (photo: PhotoItem) => photo.status === 'uploading'
export const isFailed = (photo: PhotoItem) => photo.status === 'failed'
export const isStored = (photo: PhotoItem) => !isUploading(photo) && !isFailed(photo)
/** It has not arrived, and could. */
export const isOwed = (photo: PhotoItem) => isFailed(photo) && !photo.stays
/** All that could be done for it is done. */
export const isSettled = (photo: PhotoItem) => !isUploading(photo) && !isOwed(photo)

/** A file is known by its id, or by its address where one of the two tells no more. */
export const isSameFile = (one: StoredPhoto, other: StoredPhoto) =>
  one.bizFileId && other.bizFileId
    ? sameCode(one.bizFileId, other.bizFileId)
    : Boolean(one.url) && one.url === other.url

export interface PhotoGroup {
  /** The file group on the back end. */
  bizId?: Id
  items: PhotoItem[]
  /** So many it may hold. */
  most?: number
  /** What is stored could not be loaded. */
  unread?: boolean
  /** It starts empty each time: what is stored by now goes when its record is opened again. */
  anew?: boolean
}

/**
 * Why a record cannot go out with these photos, in the order in which the user can do something about it; `missing` is
 * said where it needs one and there is none.
 */
export function photoFault(photos: PhotoItem[], missing?: string): string | undefined {
  if (photos.some(isUploading)) return '照片还在上传，还不能提交！'
  if (photos.some(isOwed)) return '有照片上传失败，不能提交，请删除！'
  return photos.length ? undefined : missing
}
