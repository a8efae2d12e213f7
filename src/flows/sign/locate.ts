import { extGetLocationNew } from '@/utils/common'

/** Where the user is, as position checks and photos tell it. */
export interface Place {
  address: string
  /** Longitude and latitude (GCJ-02) joined by a comma. */
  lnglat: string
}

/** The last answer, also that there was none. */
let last: { place?: Place; at: number } | undefined

/** Undefined without a fix or without its address. A sample of the last two minutes serves as the fix. */
export async function locate(): Promise<Place | undefined> {
  const place = await extGetLocationNew().then(
    ({ lon, lat, address }) => ({ address, lnglat: `${lon},${lat}` }),
    () => undefined,
  )
  last = { place, at: Date.now() }
  return place
}

const RECENT = 120_000

/** Where the user has been lately, for what need not wait for a new fix: where there is none, each takes ten seconds. */
export const recentPlace = async (): Promise<Place | undefined> =>
  last && Date.now() - last.at < RECENT ? last.place : locate()
