import { api } from '@/api'
import { config } from '@/config'
import { tellOutcome } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { fixWithin } from '@/platform/position'
import { SIGNED_IN } from '@/records/care/careOrder'
import { sameCode, type Code, type Id } from '@/records/codes'
import { readSignIn, type Verdict } from '@/records/signAnswers'
import type { ApiResult } from '@/utils/request'
import { correctAddress } from './correctAddress'
import { hasTrainingReached } from '@/flows/care/hasReached'
import { phoneModel, trace } from './trace'
import { knownPlace, placeOrStandIn, type SignInPlace } from './checkedPlace'
import { doorPlatePhoto, useSignStep, type SignStep } from './useSignStep'

export const TRAINING_PAGE = '/pages/longCareDropIn/trainDropIn/executeInfo'

export interface TrainingOrder {
  careOrderId: Id
  careCustId: Id
  implStatus?: Code
}

/** How a list signs in: where it takes the position from, and how it proves the visit by photo. */
interface Way {
  place: (log: (line: string) => void) => Promise<SignInPlace | Verdict>
  photo: (careOrderId: Id, base64: string) => Promise<ApiResult>
  /** Every step goes into the server's log, and a stored photo is confirmed. */
  stepwise?: boolean
}

/** The photo tells the phone's own fix when there is one at once. */
async function photoWithFix(careOrderId: Id, base64: string) {
  const fix = await fixWithin(500)
  const lnglat = fix ? `${fix.longitude},${fix.latitude}` : config.doorPlateFallback
  return api.execute.addSignInPng({
    base64,
    bizId: careOrderId,
    param: JSON.stringify({ lnglat }),
    ...(!fix && { positioningSign: true }),
  })
}

const WAYS = {
  day: {
    place: knownPlace,
    photo: (careOrderId, base64) => api.trainDropIn.addSignInPng(doorPlatePhoto(careOrderId, base64)),
  },
  workOrders: { place: placeOrStandIn, photo: photoWithFix, stepwise: true },
  customerCards: { place: placeOrStandIn, photo: photoWithFix, stepwise: true },
  customer: {
    place: (log) => placeOrStandIn(log, { withoutMap: true }),
    photo: photoWithFix,
    stepwise: true,
  },
} satisfies Record<string, Way>

/** The lists from which orders are opened. */
export type OrderStart = keyof typeof WAYS

export interface TrainingSignIn extends SignStep {
  /** Opens the order's training page, signing in first when that has not been done. */
  begin(order: TrainingOrder): Promise<void>
}

/**
 * Signs training visits in from a list; `<RelocatePopup :step="signIn" />` is its pop-up. What locating again cannot
 * help leads back from the page once the user has read why.
 */
export function useTrainingSignIn(start: OrderStart): TrainingSignIn {
  const page = usePage()
  const way: Way = WAYS[start]
  let order: TrainingOrder
  const log = (line: string) => trace('', line, String(order.careOrderId), phoneModel())
  const openTraining = () => page.openPage(TRAINING_PAGE, { careOrderId: order.careOrderId, disabled: 0 })

  async function check(place: SignInPlace) {
    if (way.stepwise) log('步骤四：【开始】签到checkPosition请求开始')
    const { careCustId, careOrderId } = order
    try {
      return await api.trainDropIn.checkPosition({ careCustId, careOrderId, implStatus: 1, ...place })
    } finally {
      if (way.stepwise) log('步骤四：【结束】签到checkPosition发起结束')
    }
  }

  const step = useSignStep({
    maskText: '发起签到中',
    locate() {
      if (way.stepwise) log('步骤一：发起签到')
      return way.place(log)
    },
    isStandIn: ({ positioningSign }) => positioningSign,
    check,
    photo: (base64) => way.photo(order.careOrderId, base64),
    read: readSignIn,
    holds: () => hasTrainingReached(order.careOrderId, SIGNED_IN),
    accepted(by) {
      if (by === 'photo' && way.stepwise) void tellOutcome('照片上传成功')
      openTraining()
    },
    refused: (by) => by === 'position' && page.back(),
    // a stand-in must never become the customer's position
    mismatch: async (text, { positioningSign, signInLnglat: lnglat }) =>
      !positioningSign && correctAddress(page, { text, lnglat, careOrderId: order.careOrderId }),
  })

  async function begin(tapped: TrainingOrder) {
    order = tapped
    const isBooked = !tapped.implStatus || sameCode(tapped.implStatus, 0)
    await (isBooked ? step.start() : openTraining())
  }

  return Object.assign(step, { begin })
}
