import { extGetLocationNew } from '@/utils/common'

/** Where the user is, as position checks and photos tell it. */
export interface Place {
  address: string
  /** Longitude and latitude (GCJ-02) joined by a comma. */
  lnglat: string
}

/** Undefined without a fix or without its address. A sample of the last two minutes serves as the fix. */
export const locate = (): Promise<Place | undefined> =>
  extGetLocationNew().then(
    ({ lon, lat, address }) => ({ address, lnglat: `${lon},${lat}` }),
    () => undefined,
  )
