import type { Fix } from '@/platform/position'
import { $storage } from '@/platform/storage'

/** The last position fix, kept as JSON text under `lonLat`. */
export interface PositionSample {
  /** WGS-84 longitude and latitude joined by a comma. */
  location: string
  /** When the fix was received, in milliseconds. */
  date: number
}

export function keepSample({ longitude, latitude }: Fix) {
  const sample: PositionSample = { location: `${longitude},${latitude}`, date: Date.now() }
  $storage.set('lonLat', JSON.stringify(sample))
}

/** The stored sample's longitude and latitude as texts, when it is younger than the limit. */
export function readSample(limit: number): [string, string] | undefined {
  try {
    const { location, date } = JSON.parse($storage.get('lonLat') ?? '') as PositionSample
    const [lng, lat, more] = location.split(',')
    if (Math.abs(Date.now() - date) >= limit || more !== undefined || !Number(lng) || !Number(lat))
      return undefined
    return [lng!, lat!]
  } catch {
    return undefined
  }
}
