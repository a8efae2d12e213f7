import type { Place } from '@/flows/sign/locate'
import { recentFix } from '@/flows/sign/recentFix'
import { doorAt, isFound } from '@/records/mapAnswers'
import { wgs84togcj02 } from '@/utils/coordinates'
import { gpsToGaoDeRegeo } from '@/utils/thirdpartUtils'

/** Where the user is: the door nearest to the phone's fix, as the map service itself tells it. */
export type MapPlace =
  /** `lnglat` is the door's, empty where the map knows none; `fix` is the phone's own. */
  | ({ kind: 'found'; fix: string } & Place)
  /** Nothing tells where the user is. */
  | { kind: 'no fix' }
  /** The map service refuses, or does not answer. */
  | { kind: 'refused'; infocode: string | number }
  | { kind: 'failed'; error: unknown }

/** Every call begins anew: an earlier place proves no later visit. `asked` hears what the map service is asked. */
export async function mapPlace(asked = (_lnglat: string) => {}): Promise<MapPlace> {
  const fix = await recentFix(3000)
  if (!fix) return { kind: 'no fix' }
  const [lng, lat] = wgs84togcj02(Number(fix.longitude), Number(fix.latitude))
  const position = `${lng},${lat}`
  asked(position)
  try {
    const { data } = await gpsToGaoDeRegeo(lng, lat)
    const { infocode } = data
    if (!isFound(data)) return { kind: 'refused', infocode }
    return { kind: 'found', fix: position, ...doorAt(data, '') }
  } catch (error) {
    return { kind: 'failed', error }
  }
}
