/** How a photo is read and written: in a worker, or on the screen's own thread where the phone's workers cannot. */
export interface Size {
  width: number
  height: number
}

/** An image laid over a photo; its place is given in pixels of the finished photo. */
export interface Overlay {
  image: ImageBitmap
  x: number
  y: number
}

/** Gives the picture, upright and not much larger than asked for; rejects when it cannot be read. */
export interface ReadOrder {
  photo: Blob
  longEdge: number
}

/** Gives a JPEG, with an image laid over it when asked. The pictures are given up. */
export interface WriteOrder {
  picture: ImageBitmap
  longEdge: number
  overlay?: Overlay
}

export type Order = ReadOrder | WriteOrder

/** The size at which a photo fits the long edge; small photos keep theirs. */
export function fit({ width, height }: Size, longEdge: number): Size {
  const scale = Math.min(1, longEdge / Math.max(width, height))
  return { width: Math.round(width * scale), height: Math.round(height * scale) }
}

/** The long edge that a JPEG's frame header tells. */
function longEdgeOf(head: DataView): number {
  for (let at = 2; at + 9 < head.byteLength; at += 2 + head.getUint16(at + 2)) {
    const marker = head.getUint8(at + 1)
    const isFrame = marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker)
    if (isFrame) return Math.max(head.getUint16(at + 5), head.getUint16(at + 7))
  }
  return 0
}

/** In such steps a JPEG can be read smaller than it is, which takes half the time. */
const EIGHTHS = 8

async function readSmaller(photo: Blob, longEdge: number): Promise<ImageBitmap | undefined> {
  if (typeof ImageDecoder === 'undefined' || photo.type !== 'image/jpeg') return undefined
  const whole = longEdgeOf(new DataView(await photo.slice(0, 500_000).arrayBuffer()))
  const eighths = Math.round((EIGHTHS * longEdge) / whole)
  if (!(eighths > 0 && eighths < EIGHTHS)) return undefined
  const edge = Math.ceil((whole * eighths) / EIGHTHS)
  const data = photo.stream()
  const decoder = new ImageDecoder({ data, type: photo.type, desiredWidth: edge, desiredHeight: edge })
  try {
    const { image } = await decoder.decode()
    return await createImageBitmap(image).finally(() => image.close())
  } catch {
    return undefined // the other way decides whether it can be read
  } finally {
    decoder.close()
  }
}

const read = async ({ photo, longEdge }: ReadOrder): Promise<ImageBitmap> =>
  (await readSmaller(photo, longEdge)) ?? createImageBitmap(photo, { imageOrientation: 'from-image' })

/** A form stays readable at the first quality; busy scenes that come out too large get the second. */
const QUALITIES = [0.8, 0.6] as const
export const MOST_BYTES = 2 ** 20

function makeCanvas(size: Size) {
  if (typeof OffscreenCanvas === 'undefined') {
    const canvas = Object.assign(document.createElement('canvas'), size)
    const toJpeg = (quality: number) =>
      new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality))
    return { canvas, surface: canvas.getContext('2d')!, toJpeg }
  }
  const canvas = new OffscreenCanvas(size.width, size.height)
  // read back at once: a canvas in the graphics memory would only cost time
  const surface = canvas.getContext('2d', { willReadFrequently: true })!
  return {
    canvas,
    surface,
    toJpeg: (quality: number) => canvas.convertToBlob({ type: 'image/jpeg', quality }),
  }
}

async function write({ picture, longEdge, overlay }: WriteOrder): Promise<Blob> {
  const { width, height } = fit(picture, longEdge)
  const { canvas, surface, toJpeg } = makeCanvas({ width, height })
  try {
    surface.fillStyle = '#fff' // JPEG knows no transparency
    surface.fillRect(0, 0, width, height)
    surface.imageSmoothingQuality = 'high'
    surface.drawImage(picture, 0, 0, width, height)
    if (overlay) surface.drawImage(overlay.image, overlay.x, overlay.y)
    const photo = await toJpeg(QUALITIES[0])
    const small = photo && photo.size > MOST_BYTES ? await toJpeg(QUALITIES[1]) : photo
    if (!small) throw new Error('the photo could not be written')
    return small
  } finally {
    picture.close()
    overlay?.image.close()
    canvas.width = canvas.height = 0 // phones refuse new canvases while old ones wait to be cleared away
  }
}

export const run = (order: Order): Promise<ImageBitmap | Blob> =>
  'photo' in order ? read(order) : write(order)
