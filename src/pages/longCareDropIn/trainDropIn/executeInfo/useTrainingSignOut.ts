import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { hasReached } from '@/flows/care/hasReached'
import { findPlace } from '@/flows/sign/locate'
import { trace } from '@/flows/sign/trace'
import { useSignStep, type SignStep } from '@/flows/sign/useSignStep'
import { notice } from '@/platform/feedback'
import { BOOKED, SIGNED_IN, SIGNED_OUT, type CareOrder } from '@/records/care/careOrder'
import { sameCode } from '@/records/codes'
import { readSignOut, readTrainingSignIn } from '@/records/signAnswers'

export const surveyedVisit = ({ careOrderId, careCustId }: CareOrder) => ({
  kind: 'care' as const,
  orderId: careOrderId,
  custId: careCustId!,
})

/** What the trainer records of a visit. */
export interface TrainingRecord {
  /** 1 to 5 stars. */
  evaluateScore: number
  voice: string
  actualContent: string
  actualContentDesc: string
}

/**
 * Signs a training visit out: by position, or by a photo of the door plate. The request carries the visit's record, so
 * that there is no submission before it. A visit opened before its sign-in is signed in first, by the same photo.
 */
export function useTrainingSignOut(visit: {
  order: () => CareOrder
  record: () => TrainingRecord
  /** The back end has accepted a step; `isOurs` unless it holds another record than the one that was sent. */
  reached: (implStatus: number, isOurs: boolean) => void
}): SignStep {
  const log = (line: string) => trace('[培训执行] ', line, String(visit.order().careOrderId))
  /** Another phone can sign out first; and after a lost answer the page is open for changes. */
  let isOurs = true
  const isBooked = () => sameCode(visit.order().implStatus ?? BOOKED, BOOKED)

  async function isSignedOut() {
    const { careOrderId } = visit.order()
    const answer = await accepted(() => api.execusInfo.custDetailByOrderId({ careOrderId }))
    const { implStatus = BOOKED, evaluateScore = 0, actualContent = '' } = answer?.data ?? {}
    const [entered, isHeld] = [visit.record(), Number(implStatus) === SIGNED_OUT]
    isOurs =
      !isHeld || (sameCode(evaluateScore, entered.evaluateScore) && actualContent === entered.actualContent)
    return answer && isHeld
  }

  function signInPhoto(base64: string) {
    const { evaluateScore } = visit.record()
    const param = JSON.stringify({ lnglat: '0.0,0.0', evaluateScore })
    return api.trainDropIn.addSignInPng({ base64, bizId: visit.order().careOrderId, param })
  }

  function signOutPhoto(base64: string) {
    const { careCustId, careOrderId } = visit.order()
    const { evaluateScore, voice, ...items } = visit.record()
    return api.execusInfo.addSignOutPng({
      careCustId: careCustId!,
      careOrderId,
      base64,
      bizId: careOrderId,
      voice,
      param: JSON.stringify({ lnglat: '0.0,0.0', evaluateScore }),
      positioningSign: true,
      ...items,
    })
  }

  const signOut: SignStep = useSignStep({
    maskText: '发起签退中',
    get photoText() {
      return isBooked() ? '发起签到中' : '发起签退中'
    },
    locate: () =>
      findPlace().catch((error) => {
        log('[签退] 高德返回失败状态码:')
        throw error
      }),
    async check({ address, lnglat }) {
      const { careCustId, careOrderId, appointTime } = visit.order()
      const { evaluateScore, voice, ...items } = visit.record()
      try {
        return await api.trainDropIn.checkPosition({
          careCustId: careCustId!,
          careOrderId,
          implStatus: SIGNED_OUT,
          signInAddr: address,
          signInLnglat: lnglat,
          positioningSign: false,
          evaluateScore,
          voice,
          appointTime,
          ...items,
        })
      } finally {
        log('签退checkPosition请求结束')
      }
    },
    photo: (base64) => (isBooked() ? signInPhoto : signOutPhoto)(base64),
    carriesRecord: true,
    surveyed: () => (isBooked() ? undefined : surveyedVisit(visit.order())),
    read: (answer) => (isBooked() ? readTrainingSignIn : readSignOut)(answer),
    holds: isSignedOut,
    holdsPhoto: () => (isBooked() ? hasReached(visit.order().careOrderId, SIGNED_IN) : isSignedOut()),
    accepted(by) {
      const signsIn = by === 'photo' && isBooked()
      if (signsIn) notice('签到成功')
      visit.reached(signsIn ? SIGNED_IN : SIGNED_OUT, isOurs)
    },
    refused: () => void (signOut.relocating = false),
  })
  return signOut
}
