import { createHmac } from 'node:crypto'
import { open, timeText, type Area } from './core.ts'
import { places, readPoint } from './map.ts'

/** Stand-ins for the outside services that the application asks by itself. */
/** Where a line of the position trail says that its phone is. */
const placeIn = (line: string) => readPoint(/\|\|(-?[\d.]+)\|\|(-?[\d.]+)"/.exec(line)?.slice(1).join())

export const outside: Area = (world) => {
  const trail: string[] = []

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
      () => new Response(trail.join('\n'), { headers: { 'content-type': 'text/plain; charset=utf-8' } }),
    ),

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
