import { api } from '@/api'
import { MAP_BUSY, placeOfFix } from '@/flows/sign/placeOfFix'
import { useSignStep } from '@/flows/sign/useSignStep'
import { notice } from '@/platform/feedback'
import { fixWithin } from '@/platform/position'
import type { Id } from '@/records/codes'
import type { Verdict } from '@/records/signAnswers'

const FIX_TIME = 4000

/** Where an order wants the driver, and the file group of the photo that proves it otherwise. */
export interface Goal {
  target: string
  doorPlate: Id | undefined
}

/** Without a fix the place is empty, and the back end decides. */
async function whereNow(): Promise<{ lnglat: string } | Verdict> {
  const fix = await fixWithin(FIX_TIME)
  if (!fix) return { lnglat: '' }
  return (await placeOfFix(fix)) ?? { kind: 'refused', text: MAP_BUSY }
}

/**
 * Lets a driver's step pass at its place alone, or with a photo of the door plate. `passed` gets the position of the
 * last check, else the one that the order names.
 */
export function usePlaceGate(goal: () => Goal | undefined, passed: (lnglat: string) => void) {
  let here = ''
  let hasPassed = false // the notice of the photo still shows
  const step = useSignStep({
    maskText: '获取定位中',
    photoText: '正在上传',
    async locate() {
      here = ''
      const place = await whereNow()
      if ('lnglat' in place) here = place.lnglat
      return place
    },
    check: ({ lnglat: currentLngLat }) =>
      api.driverCommon.checkPosition({ targetLngLat: goal()!.target, currentLngLat }),
    photo: (fileBase64Str) => api.common.addPhotoToBase64([{ fileBase64Str, bizId: goal()!.doorPlate! }]),
    read: ({ code, msg }) =>
      code === 200 ? { kind: 'accepted' } : code === 401 ? { kind: 'ended' } : { kind: 'far', reason: msg },
    async accepted(by) {
      hasPassed = true
      if (by === 'photo') await notice('照片上传成功')
      hasPassed = false
      passed(here || goal()!.target)
    },
  })
  const { start } = step
  step.start = async () => {
    if (!hasPassed) await start()
  }
  return step
}
