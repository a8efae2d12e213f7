import { draw, encode, fit, MOST_BYTES, type Development, type Overlay, type Size } from './draw'
import type { Delivery, Order } from './worker'

export { fit, type Overlay, type Size } from './draw'

/** Sharp enough to read a form on the photo. */
export const LONG_EDGE = 2560

async function loadImage(file: Blob): Promise<HTMLImageElement> {
  const image = new Image()
  image.src = URL.createObjectURL(file)
  try {
    await new Promise((resolve, reject) => {
      image.onload = resolve
      image.onerror = () => reject(new Error('not a readable picture'))
    })
  } finally {
    URL.revokeObjectURL(image.src)
  }
  return image
}

/** The photo's size as it is seen, upright. Reads the file's head only. */
export async function photoSize(file: Blob): Promise<Size> {
  const { naturalWidth, naturalHeight } = await loadImage(file)
  return { width: naturalWidth, height: naturalHeight }
}

let worker: Worker | undefined
let lastId = 0

/** Undefined when the phone's workers cannot do it. */
function developInWorker(file: Blob, development: Development): Promise<Blob | undefined> {
  if (typeof OffscreenCanvas === 'undefined') return Promise.resolve(undefined)
  worker ??= new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' })
  const current = worker
  const id = ++lastId
  return new Promise((resolve) => {
    const end = (photo?: Blob) => {
      current.removeEventListener('message', deliver)
      current.removeEventListener('error', fail)
      resolve(photo)
    }
    const deliver = ({ data }: MessageEvent<Delivery>) => data.id === id && end(data.photo)
    const fail = () => {
      worker = undefined
      end()
    }
    current.addEventListener('message', deliver)
    current.addEventListener('error', fail)
    current.postMessage({ id, file, ...development } satisfies Order)
  })
}

async function developHere(file: Blob, { longEdge, overlay }: Development): Promise<Blob> {
  const image = await loadImage(file)
  const size = fit({ width: image.naturalWidth, height: image.naturalHeight }, longEdge)
  const canvas = Object.assign(document.createElement('canvas'), size)
  draw(canvas.getContext('2d')!, image, size, overlay)
  return encode(
    canvas,
    (quality) =>
      new Promise((resolve, reject) =>
        canvas.toBlob(
          (photo) => (photo ? resolve(photo) : reject(new Error('the photo could not be written'))),
          'image/jpeg',
          quality,
        ),
      ),
  )
}

/**
 * The photo as it is kept and sent: upright, at most `longEdge` pixels long, about a megabyte or less, as JPEG; with
 * an image laid over it when asked. Decoding and encoding leave the screen free.
 */
export async function compressPhoto(
  file: File,
  {
    overlay,
    longEdge = LONG_EDGE,
    name = `${file.name.replace(/\.[^.]*$/, '') || 'photo'}.jpg`,
  }: { overlay?: Overlay; longEdge?: number; name?: string } = {},
): Promise<File> {
  if (!overlay && file.type === 'image/jpeg' && file.size <= MOST_BYTES) {
    const { width, height } = await photoSize(file)
    if (Math.max(width, height) <= longEdge) return file
  }
  const development = { longEdge, overlay }
  const photo = (await developInWorker(file, development)) ?? (await developHere(file, development))
  return new File([photo], name, { type: 'image/jpeg' })
}
