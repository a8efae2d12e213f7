import { api } from '@/api'
import { notice } from '@/platform/feedback'
import type { Fix } from '@/platform/position'
import { doorAt, isFound, readRegeo, wgs84togcj02 } from '@/utils/common'
import { isEnded } from '@/utils/request'
import { MAP_BUSY, type Place } from './locate'

/**
 * Where a fix is: the door nearest to it where the map service knows one. Undefined when the service refuses, which the
 * user reads, and when the session has ended.
 */
export async function placeOfFix({ longitude, latitude }: Fix): Promise<Place | undefined> {
  const lnglat = wgs84togcj02(longitude, latitude).join(',')
  const answer = await api.execute.getRegeo(lnglat)
  const map = readRegeo(answer.msg)
  if (!isFound(map)) return void (isEnded(answer) || notice(MAP_BUSY))
  return doorAt(map, lnglat)
}
