import { extGetLoaction, type LocationResult } from './extGetLocation'

interface Fix {
  longitude: number | string
  latitude: number | string
}

/** A fix within the time, else where the phone was within the last hour. */
export const recentFix = async (ms: number): Promise<Fix | undefined> => {
  const fix = await new Promise<LocationResult>((resolve) => extGetLoaction(ms, resolve))
  return fix.errMsg === 'getLocation:ok' ? fix : undefined
}

/** A fix as the phone gave it, for photos of a door plate. */
export const textOf = (fix: Fix | undefined, none: string) =>
  fix ? `${fix.longitude},${fix.latitude}` : none
