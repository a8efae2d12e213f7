/**
 * The published conversion between satellite coordinates (WGS-84) and those of maps in China (GCJ-02). Outside of
 * China both are the same.
 */
const AXIS = 6_378_245
const ECCENTRICITY = 0.006_693_421_622_965_943

type Pair = [longitude: number, latitude: number]

/** Metres between two points that are not far apart. */
export function metresBetween([lngA, latA]: Pair, [lngB, latB]: Pair): number {
  const degree = 111_320
  const east = (lngA - lngB) * Math.cos((latA * Math.PI) / 180)
  return Math.hypot(east, latA - latB) * degree
}

const inChina = (lng: number, lat: number) =>
  lng >= 72.004 && lng <= 137.8347 && lat >= 0.8293 && lat <= 55.8271

const wave = (value: number, ...parts: [amplitude: number, divisor: number][]) =>
  parts.reduce((sum, [amplitude, divisor]) => sum + amplitude * Math.sin((value / divisor) * Math.PI), 0) *
  (2 / 3)

function offset(lng: number, lat: number): Pair {
  const x = lng - 105
  const y = lat - 35
  const ripple = wave(x, [20, 1 / 6], [20, 1 / 2])
  const north =
    -100 +
    2 * x +
    3 * y +
    0.2 * y * y +
    0.1 * x * y +
    0.2 * Math.sqrt(Math.abs(x)) +
    ripple +
    wave(y, [20, 1], [40, 3], [160, 12], [320, 30])
  const east =
    300 +
    x +
    2 * y +
    0.1 * x * x +
    0.1 * x * y +
    0.1 * Math.sqrt(Math.abs(x)) +
    ripple +
    wave(x, [20, 1], [40, 3], [150, 12], [300, 30])
  const radians = (lat / 180) * Math.PI
  const magic = 1 - ECCENTRICITY * Math.sin(radians) ** 2
  return [
    (east * 180) / ((AXIS / Math.sqrt(magic)) * Math.cos(radians) * Math.PI),
    (north * 180) / (((AXIS * (1 - ECCENTRICITY)) / (magic * Math.sqrt(magic))) * Math.PI),
  ]
}

export function wgs84togcj02(lng: number, lat: number): Pair {
  if (!inChina(lng, lat)) return [lng, lat]
  const [east, north] = offset(lng, lat)
  return [lng + east, lat + north]
}

export function gcj02towgs84(lng: number, lat: number): Pair {
  if (!inChina(lng, lat)) return [lng, lat]
  const [east, north] = offset(lng, lat)
  return [lng - east, lat - north]
}
