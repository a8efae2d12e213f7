/*
 * Carries out each order posted to it and answers with result or error under the order's id.
 */
import { run, type Order } from './draw'

export type Delivery = { id: number; result?: ImageBitmap | Blob; error?: unknown }

addEventListener('message', async ({ data }: MessageEvent<{ id: number; order: Order }>) => {
  const delivery: Delivery = await run(data.order).then(
    (result) => ({ id: data.id, result }),
    (error) => ({ id: data.id, error }),
  )
  // A bitmap moves over uncopied; a Blob in this list would throw.
  postMessage(delivery, { transfer: delivery.result instanceof ImageBitmap ? [delivery.result] : [] })
})
