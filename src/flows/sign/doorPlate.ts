import { readDataUrl } from '@/platform/files'
import { compressPhoto } from '@/platform/photo'

/** A door plate is readable at this size, and the photo travels as text within a normal request. */
const LONG_EDGE = 1280

/** A photo of a door plate as it is sent; undefined when the phone cannot read the file. */
export async function doorPlateText(photo: File): Promise<string | undefined> {
  const ready = await compressPhoto(photo, { longEdge: LONG_EDGE }).catch(() => undefined)
  return ready && readDataUrl(ready)
}
export const UNREADABLE = '照片无法打开，请重新拍照'
