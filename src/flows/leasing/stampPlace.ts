import { NOT_ALLOWED, type Place } from '@/flows/sign/locate'
import { placeOfFix } from '@/flows/sign/placeOfFix'
import { notice } from '@/platform/feedback'
import { getFix } from '@/platform/position'
import { tellFault } from '@/utils/request'

const DENIED = 1

/** Where devices are moved, for the record of it. Undefined when that is not known; the user has read why. */
export async function stampPlace(): Promise<Place | undefined> {
  const fix = await getFix({ timeout: 10_000 }).catch(({ code }: Partial<GeolocationPositionError>) => {
    notice(code === DENIED ? NOT_ALLOWED : '获取位置信息超时')
  })
  if (!fix) return
  try {
    return await placeOfFix(fix)
  } catch (error) {
    return tellFault(error) // the request client has shown its notice
  }
}
