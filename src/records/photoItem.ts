import type { BizFile } from './bizFile'
import type { Id } from './codes'

/** Where a photo came from, as the back end wants to know it. */
export const CAMERA = 1
export const ALBUM = 2
export type PhotoSource = typeof CAMERA | typeof ALBUM

/** A photo of a group. One that came with the record has no status: it counts as stored. */
export interface PhotoItem extends Partial<Pick<BizFile, 'bizFileId' | 'filename'>> {
  /** The address of the stored photo; empty until there is one. */
  url: string
  status?: 'uploading' | 'success' | 'failed'
  message?: string
  md5?: string
  /** What is on the phone: its own name, the photo, where it came from, and an address under which it shows. */
  id?: string
  file?: File
  source?: PhotoSource
  preview?: string
}

export const isUploading = (photo: PhotoItem) => photo.status === 'uploading'
export const isFailed = (photo: PhotoItem) => photo.status === 'failed'

export interface PhotoGroup {
  /** The file group on the back end. */
  bizId?: Id
  items: PhotoItem[]
}
