import { isFailed, isUploading, type PhotoItem } from '@/records/photoItem'

/** What a step that requires a photo tells; undefined once one is stored. */
export function photoFault(photos: PhotoItem[], missing: string): string | undefined {
  if (photos.some((photo) => !isUploading(photo) && !isFailed(photo))) return undefined
  return photos.some(isUploading) ? '还有未上传的图片，请稍后' : missing
}
