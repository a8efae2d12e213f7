import { findPlace, NOT_FOUND, type NoPlace, type Place } from '@/flows/sign/locate'
import { notice } from '@/platform/feedback'

/** Where devices are moved, for the record of it. Undefined when that is not known; the user has read why. */
export const stampPlace = (): Promise<Place | undefined> =>
  findPlace({ wait: 10_000, names: 'door' }).catch(({ message }: NoPlace) => {
    notice(message === NOT_FOUND ? '获取位置信息超时' : message)
    return undefined
  })
