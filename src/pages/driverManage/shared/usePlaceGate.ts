import { api } from '@/api'
import { findPlace, MAP_BUSY, type NoPlace } from '@/flows/sign/locate'
import { useSignStep } from '@/flows/sign/useSignStep'
import type { useStep } from '@/flows/steps/useStep'
import { storedFiles } from '@/flows/storedFiles'
import { coveredNotice } from '@/platform/feedback'
import type { Id } from '@/records/codes'
import { signReader, type Verdict } from '@/records/signAnswers'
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
export function usePlaceGate(
  step: Pick<ReturnType<typeof useStep>, 'isStored'>,
  goal: () => Goal | undefined,
  passed: (lnglat: string) => void,
) {
  let here = ''
  const gate = useSignStep({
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
      const { doorPlate: bizId } = goal()!
      if (!bizId) return NO_GROUP
      return api.common.addPhotoToBase64([{ fileBase64Str, bizId }])
    },
    /** The group is the order's own: an older photo in it proves the same. */
    async holdsPhoto() {
      const { code, data } = await storedFiles.list(goal()!.doorPlate!)
      return code === 200 ? data.length > 0 : undefined
    },
    read: signReader([]), // the back end judges nothing but the distance
    async accepted(by) {
      if (by === 'photo') await coveredNotice('照片上传成功')
      passed(here || goal()!.target)
    },
  })

  const { start } = gate
  /** Who has looked for a better line after a lost answer may be far away by now: what is stored needs no proof. */
  gate.start = async () => {
    gate.relocating = false
    if (await step.isStored()) passed(goal()!.target)
    else await start()
  }
  return gate
}
