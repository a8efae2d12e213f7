/** The map service's answer for a position, as the back end passes it on. */
export interface Regeo {
  infocode: string | number
  regeocode: {
    formatted_address: string | []
    /** The street number's position. */
    addressComponent?: { streetNumber?: { location?: string | [] } }
  }
}

/** The map service writes an empty list for a text that it does not have. */
const textOf = (value?: string | []) => (typeof value === 'string' ? value : '')

/** Reads the text that `getRegeo` carries in `msg`; undefined when it is no JSON. */
export function readRegeo(msg: string | undefined): Regeo | undefined {
  try {
    return JSON.parse(msg ?? '') as Regeo
  } catch {
    return undefined
  }
}

export const isFound = (answer: Regeo | undefined): answer is Regeo =>
  Number(answer?.infocode) === 10000 && Boolean(answer?.regeocode)

/** What the map service found for `lnglat`: the address, and the position of the nearest door where it knows one. */
export function doorAt({ regeocode }: Regeo, lnglat: string) {
  const door = regeocode.addressComponent?.streetNumber?.location
  return { address: textOf(regeocode.formatted_address), lnglat: textOf(door) || lnglat }
}

/**
 * Longitude and latitude of an address, as the text that `getGeo` carries in `msg`; undefined when the map service does not
 * know it. Throws when the text cannot be read.
 */
export function readGeo(msg: string | undefined): [string, string] | undefined {
  const answer = JSON.parse(msg ?? '')
  return Number(answer.status) === 1 ? answer.geocodes[0].location.split(',') : undefined
}
