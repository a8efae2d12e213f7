import { api } from '@/api'
import { notice } from '@/platform/feedback'
import type { Fix } from '@/platform/position'
import { isFound, readRegeo, wgs84togcj02 } from '@/utils/common'
import { isEnded } from '@/utils/request'
import type { Place } from './locate'

/** What the user reads when the map service refuses. */
export const MAP_BUSY = '定位请求过于频繁,请稍后再试'

/**
 * Where a fix is: the door nearest to it where the map service knows one. Undefined when the service refuses, which the
 * user reads, and when the session has ended.
 */
export async function placeOfFix({ longitude, latitude }: Fix): Promise<Place | undefined> {
  const lnglat = wgs84togcj02(longitude, latitude).join(',')
  const answer = await api.execute.getRegeo(lnglat)
  const map = readRegeo(answer.msg)
  if (!isFound(map)) return void (isEnded(answer) || notice(MAP_BUSY))
  const door = map.regeocode.addressComponent?.streetNumber?.location // an empty list when there is none
  return {
    address: map.regeocode.formatted_address,
    lnglat: typeof door === 'string' && door ? door : lnglat,
  }
}
