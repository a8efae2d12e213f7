import { api } from '@/api'
import { NoPlace, type Place } from '@/flows/sign/locate'
import { doorAt, extGetLoaction, isFound, readRegeo, wgs84togcj02, type LocationResult } from '@/utils/common'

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

export type Door =
  | ({ kind: 'found' } & Place)
  /** The map service refuses to say. */
  | { kind: 'refused'; infocode?: string | number }

/** The door nearest to a fix, as the map service tells it. Rejects with the reason when it does not answer. */
export async function findDoor({ longitude, latitude }: Fix, asked = (_lnglat: string) => {}): Promise<Door> {
  const lnglat = wgs84togcj02(Number(longitude), Number(latitude)).join(',')
  asked(lnglat)
  const answer = await api.execute.getRegeo(lnglat).catch(() => {
    throw new NoPlace('地图服务没有回应')
  })
  const map = readRegeo(answer.msg)
  const infocode = map?.infocode
  if (!isFound(map)) return { kind: 'refused', infocode }
  return { kind: 'found', ...doorAt(map, lnglat) }
}
