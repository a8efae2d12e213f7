import { createHmac } from 'node:crypto'
import { open, timeText, type Area } from './core.ts'
import { places, readPoint } from './map.ts'

/** Stand-ins for the outside services that the application asks by itself. */
/** Where a line of the position trail says that its phone is. */
const placeIn = (line: string) => readPoint(/\|\|(-?[\d.]+)\|\|(-?[\d.]+)"/.exec(line)?.slice(1).join())

export const outside: Area = (world) => {
  const trail: string[] = []
  const phones = new Map<string, ReadableStreamDefaultController<Uint8Array>>()
  const encoder = new TextEncoder()

  return {
    'POST /influx/api/v2/write': open(({ body, request }) => {
      if (request.headers.get('authorization') !== `Token ${process.env.VITE_INFLUX_TOKEN}`) {
        return new Response('', { status: 401 })
      }
      trail.push(...String(body).split('\n'))
      world.use(places).seen(placeIn(trail.at(-1)!))
      trail.splice(0, trail.length - 200)
      return new Response(null, { status: 204 })
    }),
    /** The newest lines of the position trail, to look at in a browser. */
    'GET /influx/lines': open(
      () => new Response(trail.join('\n'), { headers: { 'content-type': 'text/plain' } }),
    ),

    /** A phone stays connected here and hears of incoming calls. */
    'GET /messaging/connect': open(({ query: { key, id = '' } }) => {
      if (key !== process.env.VITE_MESSAGING_KEY) return new Response('', { status: 401 })
      let phone: ReadableStreamDefaultController<Uint8Array>
      const stream = new ReadableStream<Uint8Array>({
        start(controller) {
          phones.set(id, (phone = controller))
          controller.enqueue(encoder.encode(': connected\n\n'))
        },
        cancel: () => void (phones.get(id) === phone && phones.delete(id)),
      })
      return new Response(stream, { headers: { 'content-type': 'text/event-stream' } })
    }),
    'POST /messaging/call': open(({ query, body }) => {
      if (query.key !== process.env.VITE_MESSAGING_KEY) return new Response('', { status: 401 })
      const { from, name, to } = body as { from: string; name: string; to: string }
      const call = { id: crypto.randomUUID(), from, name }
      phones.get(to)?.enqueue(encoder.encode(`event: ring\ndata: ${JSON.stringify(call)}\n\n`))
      return { reached: phones.has(to), ...call }
    }),

    /** A device that measured its wearer a moment ago. */
    'POST /health-device/vesmar/authapi/device_data/getUserNewestDataByImei': open(({ body }) => {
      const { sign, ...asked } = body as Record<string, string | number>
      const key = process.env.VITE_HEALTH_DEVICE_KEY ?? ''
      const names = Object.keys(asked).filter((name) => asked[name] !== '' && asked[name] !== null)
      const signed = `${names
        .sort()
        .map((name) => `${name}=${asked[name]}&`)
        .join('')}key=${key}`
      const expected = createHmac('sha256', key).update(signed).digest('hex').toUpperCase()
      if (sign !== expected) return { status: 403, data: [] }
      const measureTime = timeText()
      return {
        status: 200,
        data: [
          { measureTime, tw: '36.6', pul: '0', sys: '0', dia: '0' },
          { measureTime, tw: '0', pul: '72', sys: '126', dia: '78' },
        ],
      }
    }),
  }
}
