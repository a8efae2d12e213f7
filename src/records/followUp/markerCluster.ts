import type { OnlineUser } from './onlineUser'

/** A colleague's place on the map. */
export interface ClusterPoint extends OnlineUser {
  latitude: number
  longitude: number
}

export interface MarkerCluster<Point> {
  /** In the order of the input; the first one gathered the others. */
  points: Point[]
  lat: number
  lng: number
}

/** A world of 256 pixels at zoom 0: so many degrees are ten of them. */
const reachAt = (zoom: number) => (10 * 360) / (256 * 2 ** zoom)

type Coordinates = Pick<ClusterPoint, 'latitude' | 'longitude'>

/**
 * Gathers points that would overlap at a zoom level. Each point in turn that stands alone takes in those behind it that
 * are nearer than ten pixels. They are looked for in squares of that size: thousands of colleagues are gathered while the
 * map moves.
 */
export function clusterMarkers<Point extends Coordinates>(
  points: readonly Point[],
  zoom: number,
): MarkerCluster<Point>[] {
  const reach = reachAt(zoom)
  const squareOf = ({ latitude, longitude }: Coordinates) => [
    Math.floor(latitude / reach),
    Math.floor(longitude / reach),
  ]
  const squares = new Map<string, number[]>()
  points.forEach((point, index) => {
    const key = squareOf(point).join()
    const square = squares.get(key)
    if (square) square.push(index)
    else squares.set(key, [index])
  })

  const taken = new Uint8Array(points.length)
  return points.flatMap((seed, index) => {
    if (taken[index]) return []
    const [row, column] = squareOf(seed) as [number, number]
    const near = [-1, 0, 1].flatMap((up) =>
      [-1, 0, 1].flatMap((right) => squares.get(`${row + up},${column + right}`) ?? []),
    )
    const members = near.filter((other) => {
      if (taken[other] || other < index) return false
      const { latitude, longitude } = points[other]!
      return Math.sqrt((latitude - seed.latitude) ** 2 + (longitude - seed.longitude) ** 2) < reach
    })
    const own = members.sort((one, other) => one - other).map((member) => points[member]!)
    members.forEach((member) => (taken[member] = 1))
    const mean = (read: (point: Point) => number) =>
      own.reduce((sum, point) => sum + read(point), 0) / own.length
    return [{ points: own, lat: mean((point) => point.latitude), lng: mean((point) => point.longitude) }]
  })
}

const colourOf = (count: number) => (count >= 50 ? '#f44336' : count >= 10 ? '#ff9800' : '#2979ff')

/** A disc with the number of colleagues, as a data URL. */
export function createSVGIcon(count: number): string {
  const colour = colourOf(count)
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" width="50" height="50">' +
    `<circle cx="25" cy="25" r="22" fill="${colour}" opacity="0.9"/>` +
    `<circle cx="25" cy="25" r="18" fill="${colour}"/>` +
    '<text x="25" y="30" text-anchor="middle" fill="white" font-weight="bold" font-family="Arial" ' +
    `font-size="${count >= 100 ? 12 : 14}">${count}</text></svg>`
  return `data:image/svg+xml;base64,${btoa(svg)}`
}

const DISC = 50
const PIN_SIZE = 30

/** Clusters as markers of a map, each with its place in the list plus one as its id. */
export const markersOf = (clusters: MarkerCluster<ClusterPoint>[]) =>
  clusters.map(({ points, lat, lng }, index) => {
    const [only, second] = points
    return second
      ? {
          id: index + 1,
          latitude: lat,
          longitude: lng,
          iconPath: createSVGIcon(points.length),
          width: DISC,
          height: DISC,
          title: `${points.length}个点位`,
        }
      : {
          id: index + 1,
          latitude: only!.latitude,
          longitude: only!.longitude,
          iconPath: '/static/img/location.png',
          width: PIN_SIZE,
          height: PIN_SIZE,
          title: only!.name ?? '',
        }
  })

const asNumber = (value: number | string | undefined) =>
  value === undefined || value === '' ? NaN : Number(value)

/** Those whose place is known. */
export const pointsOf = (users: readonly OnlineUser[]): ClusterPoint[] =>
  users
    .map((user) => ({ ...user, latitude: asNumber(user.lat), longitude: asNumber(user.lng) }))
    .filter(({ latitude, longitude }) => Number.isFinite(latitude) && Number.isFinite(longitude))
