/** What the worker and its stand-in on the main thread have in common. */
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

export interface Development {
  longEdge: number
  overlay?: Overlay
}

/** The size at which a photo fits the long edge; small photos keep theirs. */
export function fit({ width, height }: Size, longEdge: number): Size {
  const scale = Math.min(1, longEdge / Math.max(width, height))
  return { width: Math.round(width * scale), height: Math.round(height * scale) }
}

type Surface = OffscreenCanvasRenderingContext2D | CanvasRenderingContext2D

export function draw(surface: Surface, photo: CanvasImageSource, { width, height }: Size, overlay?: Overlay) {
  surface.fillStyle = '#fff' // JPEG knows no transparency
  surface.fillRect(0, 0, width, height)
  surface.imageSmoothingQuality = 'high'
  surface.drawImage(photo, 0, 0, width, height)
  if (overlay) surface.drawImage(overlay.image, overlay.x, overlay.y)
}

/** A form stays readable at the first quality; busy scenes that come out too large get the second. */
const QUALITIES = [0.8, 0.6]
export const MOST_BYTES = 1_000_000

export async function encode(
  canvas: OffscreenCanvas | HTMLCanvasElement,
  toJpeg: (quality: number) => Promise<Blob>,
): Promise<Blob> {
  try {
    const photo = await toJpeg(QUALITIES[0]!)
    return photo.size > MOST_BYTES ? await toJpeg(QUALITIES[1]!) : photo
  } finally {
    canvas.width = canvas.height = 0 // phones refuse new canvases while old ones wait to be cleared away
  }
}
