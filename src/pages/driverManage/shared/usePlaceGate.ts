import { api } from '@/api'
import { findPlace, MAP_BUSY, type NoPlace } from '@/flows/sign/locate'
import { useSignStep } from '@/flows/sign/useSignStep'
import { storedFiles } from '@/flows/storedFiles'
import { coveredNotice } from '@/platform/feedback'
import type { Id } from '@/records/codes'
import type { Verdict } from '@/records/signAnswers'
import { NO_GROUP } from '@/utils/upload'

const FIX_TIME = 4000

/** Where an order wants the driver, and the file group of the photo that proves it otherwise. */
export interface Goal {
  target: string
  doorPlate: Id | undefined
}

/** Without a fix the place is empty, and the back end decides. While the map service is busy no photo helps either. */
const whereNow = (): Promise<{ lnglat: string } | Verdict> =>
  findPlace({ wait: FIX_TIME, names: 'door', standIn: { lnglat: '' } }).catch((error: NoPlace): Verdict => {
    if (error.message !== MAP_BUSY) throw error
    return { kind: 'refused', text: MAP_BUSY }
  })

/**
 * Lets a driver's step pass at its place alone, or with a photo of the door plate. `passed` gets the position of the
 * last check, else the one that the order names.
 */
export function usePlaceGate(goal: () => Goal | undefined, passed: (lnglat: string) => void) {
  let here = ''
  /** Photos of the door plate before this one. */
  let before: number | undefined

  async function countPhotos() {
    const { code, data } = await storedFiles.list(goal()!.doorPlate!)
    return code === 200 ? data.length : undefined
  }

  return useSignStep({
    maskText: '获取定位中',
    photoText: '正在上传',
    async locate() {
      here = ''
      const place = await whereNow()
      if ('lnglat' in place) here = place.lnglat
      return place
    },
    isStandIn: ({ lnglat }) => !lnglat,
    check: ({ lnglat: currentLngLat }) =>
      api.driverCommon.checkPosition({ targetLngLat: goal()!.target, currentLngLat }),
    async photo(fileBase64Str) {
      before = undefined
      const { doorPlate: bizId } = goal()!
      if (!bizId) return NO_GROUP
      before = await countPhotos()
      return api.common.addPhotoToBase64([{ fileBase64Str, bizId }])
    },
    async holdsPhoto() {
      if (before === undefined) return false
      const count = await countPhotos()
      return count === undefined ? undefined : count > before
    },
    read: ({ code, msg }) =>
      code === 200 ? { kind: 'accepted' } : code === 401 ? { kind: 'ended' } : { kind: 'far', reason: msg },
    async accepted(by) {
      if (by === 'photo') await coveredNotice('照片上传成功')
      passed(here || goal()!.target)
    },
  })
}
