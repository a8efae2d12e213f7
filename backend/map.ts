import { fail, ok, open, type Area, type World } from './core.ts'
import { mapTile } from './mapTile.ts'

/** Longitude and latitude in the map service's coordinates. */
export interface Point {
  lng: number
  lat: number
}

/** Metres to the east and to the north of the place from which the application was first used. */
export type Spot = [east: number, north: number]

const METRES_PER_DEGREE = 111_320
const CITY: Point = { lng: 121.4737, lat: 31.2304 }

export function readPoint(text: unknown): Point | undefined {
  const [lng, lat] = String(text ?? '')
    .split(',')
    .map(Number)
  return lng && lat ? { lng, lat } : undefined
}

export function distance(a: Point, b: Point): number {
  const east = (a.lng - b.lng) * METRES_PER_DEGREE * Math.cos((a.lat * Math.PI) / 180)
  return Math.hypot(east, (a.lat - b.lat) * METRES_PER_DEGREE)
}

/**
 * The sample customers live around the place from which the user first asks for an address, so that a newcomer
 * anywhere can sign in at one of them and is refused at another.
 */
export const places = (_world: World) => {
  let origin: Point | undefined
  const spots = new Map<string, Spot>()
  const told = new Map<string, Spot>()
  const pointOf = ([east, north]: Spot): Point => {
    const from = origin ?? CITY
    const perLng = METRES_PER_DEGREE * Math.cos((from.lat * Math.PI) / 180)
    return { lng: from.lng + east / perLng, lat: from.lat + north / METRES_PER_DEGREE }
  }
  return {
    /** Tells where the user stands; the first call settles where the customers live. */
    seen(point: Point | undefined) {
      origin ??= point
    },
    /**
     * A newcomer's first map is asked for together with the first address: it waits a moment for the place around which
     * everybody lives.
     */
    async settled() {
      for (let wait = 0; !origin && wait < 10; wait++)
        await new Promise((resolve) => setTimeout(resolve, 200))
    },
    /** Gives an address its place on the map. */
    settle: (address: string, spot: Spot) => void spots.set(address, spot),
    find: (address: string) => (spots.has(address) ? pointOf(spots.get(address)!) : undefined),
    pointOf,
    /** Metres between a position text and a place; undefined without a position. */
    away(position: unknown, spot: Spot): number | undefined {
      const point = readPoint(position)
      if (!point) return undefined
      origin ??= point
      return distance(point, pointOf(spot))
    },
    /** The position of a place as text, and the place of such a text, also one from before the first position. */
    textOf(spot: Spot): string {
      const text = pointText(pointOf(spot))
      told.set(text, spot)
      return text
    },
    toldSpot: (text: unknown) => told.get(String(text)),
  }
}

const pointText = ({ lng, lat }: Point) => `${lng.toFixed(6)},${lat.toFixed(6)}`

/** What the map service answers for a position. */
function regeo(point: Point) {
  const number = (Math.round(point.lng * 1e4) % 90) + 10
  return {
    status: '1',
    info: 'OK',
    infocode: '10000',
    regeocode: {
      formatted_address: `上海市静安区康宁路${number}号`,
      addressComponent: {
        streetNumber: { street: '康宁路', number: `${number}号`, location: pointText(point) },
      },
    },
  }
}

export const map: Area = (world) => {
  const known = world.use(places)
  const reverse = (position: unknown) => {
    const point = readPoint(position)
    known.seen(point)
    return point ? regeo(point) : { status: '0', info: 'INVALID_PARAMS', infocode: '20000' }
  }
  return {
    'GET /system/map/regeo/:position': ({ params }) => ({
      ...ok(),
      msg: JSON.stringify(reverse(params.position)),
    }),
    'GET /system/map/geo/:address': ({ params }) => {
      if (!params.address) return fail('地址不能为空')
      const point = known.find(params.address)
      const answer = point
        ? { status: '1', geocodes: [{ location: pointText(point) }] }
        : { status: '0', geocodes: [] }
      return { ...ok(), msg: JSON.stringify(answer) }
    },
    'GET /map-service/v3/geocode/regeo': open(({ query }) => reverse(query.location)),
    'GET /map-service/tile/:zoom/:x/:y': open(({ params }) => {
      const place = [params.zoom, params.x, params.y].map(Number)
      if (!place.every(Number.isInteger)) return new Response('', { status: 404 })
      const headers = { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' }
      return new Response(mapTile(...(place as [number, number, number])), { headers })
    }),
  }
}
