import { MOST_BYTES, run, type Order, type Overlay, type ReadOrder, type WriteOrder } from './draw'
import type { Delivery } from './worker'
import PhotoWorker from './worker?worker&inline'

export { fit, type Overlay, type Size } from './draw'

/** Sharp enough to read a form on the photo. */
export const LONG_EDGE = 2560

let worker: Worker | undefined
let hasWorkers = [typeof Worker, typeof OffscreenCanvas].every((type) => type === 'function')
let lastId = 0

/** Called when the camera opens: its photo need not wait for the worker's start. */
export function prepareWorker() {
  if (hasWorkers) worker ??= new PhotoWorker()
}

/** Carries an order out beside the screen; on it where the phone's workers cannot. */
function develop(order: ReadOrder): Promise<ImageBitmap>
function develop(order: WriteOrder): Promise<Blob>
function develop(order: Order): Promise<ImageBitmap | Blob> {
  prepareWorker()
  const current = worker
  if (!hasWorkers || !current) return run(order)
  const id = ++lastId
  return new Promise((resolve, reject) => {
    const end = () => {
      current.removeEventListener('message', deliver)
      current.removeEventListener('error', fail)
    }
    const deliver = ({ data }: MessageEvent<Delivery>) => {
      if (data.id !== id) return
      end()
      if (data.result) resolve(data.result)
      else reject(data.error)
    }
    const fail = () => {
      end()
      hasWorkers = false
      run(order).then(resolve, reject)
    }
    current.addEventListener('message', deliver)
    current.addEventListener('error', fail)
    const given = 'picture' in order ? [order.picture, ...(order.overlay ? [order.overlay.image] : [])] : []
    current.postMessage({ id, order }, given)
  })
}

/** The photo's picture, upright. Its size may still be above `longEdge`; `fit` tells that of the finished photo. */
export const readPhoto = (photo: Blob, longEdge = LONG_EDGE) => develop({ photo, longEdge })

/** A picture of `readPhoto` as the photo to keep and send, with an image laid over it when asked. Both are used up. */
export const writePhoto = async (
  picture: ImageBitmap,
  { name, longEdge = LONG_EDGE, overlay }: { name: string; longEdge?: number; overlay?: Overlay },
): Promise<File> => new File([await develop({ picture, longEdge, overlay })], name, { type: 'image/jpeg' })

/**
 * The photo as it is kept and sent: upright, at most `longEdge` pixels long, about a megabyte or less, as JPEG; one that
 * is small already stays as it is. Rejects what is no readable picture.
 */
export async function compressPhoto(file: File, { longEdge = LONG_EDGE } = {}): Promise<File> {
  const picture = await readPhoto(file, longEdge)
  const most = MOST_BYTES * (longEdge / LONG_EDGE) ** 2
  if (file.type === 'image/jpeg' && file.size <= most) {
    picture.close()
    return file
  }
  return writePhoto(picture, { name: `${file.name.replace(/\.[^.]*$/, '') || 'photo'}.jpg`, longEdge })
}
