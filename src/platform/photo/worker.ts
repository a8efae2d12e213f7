import { draw, encode, fit, type Development } from './draw'

export type Order = Development & { id: number; file: Blob }
export type Delivery = { id: number; photo?: Blob }

async function develop({ file, longEdge, overlay }: Order): Promise<Blob> {
  const photo = await createImageBitmap(file, { imageOrientation: 'from-image' })
  const size = fit(photo, longEdge)
  const canvas = new OffscreenCanvas(size.width, size.height)
  // read back at once: a canvas in the graphics memory would only cost time
  draw(canvas.getContext('2d', { willReadFrequently: true })!, photo, size, overlay)
  photo.close()
  overlay?.image.close()
  return encode(canvas, (quality) => canvas.convertToBlob({ type: 'image/jpeg', quality }))
}

addEventListener('message', async ({ data: order }: MessageEvent<Order>) => {
  const photo = await develop(order).catch((error) => void console.warn('photo worker:', error))
  postMessage({ id: order.id, photo } as Delivery)
})
