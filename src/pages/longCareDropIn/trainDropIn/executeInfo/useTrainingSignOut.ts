import { api } from '@/api'
import { hasTrainingReached } from '@/flows/care/hasReached'
import { findPlace } from '@/flows/sign/locate'
import { trace } from '@/flows/sign/trace'
import { useSignStep, type SignStep } from '@/flows/sign/useSignStep'
import { tellOutcome } from '@/platform/feedback'
import { BOOKED, SIGNED_IN, SIGNED_OUT, type CareOrder } from '@/records/care/careOrder'
import { sameCode } from '@/records/codes'
import { readSignOut, readTrainingSignIn } from '@/records/signAnswers'

export const surveyedVisit = ({ careOrderId, careCustId }: CareOrder) => ({
  kind: 'training' as const,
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
  /** The back end has accepted a step. Where its answer was lost, it may hold another phone's record. */
  reached: (implStatus: number, isAnswered: boolean) => void
}): SignStep {
  const log = (line: string) => trace('[培训执行] ', line, String(visit.order().careOrderId))
  const isBooked = () => sameCode(visit.order().implStatus, BOOKED)

  const holds = (status: number) => hasTrainingReached(visit.order().careOrderId, status)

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
    holds: () => holds(SIGNED_OUT),
    holdsPhoto: () => holds(isBooked() ? SIGNED_IN : SIGNED_OUT),
    accepted(by, isAnswered) {
      const signsIn = by === 'photo' && isBooked()
      if (signsIn) void tellOutcome('签到成功')
      visit.reached(signsIn ? SIGNED_IN : SIGNED_OUT, isAnswered)
    },
    refused: () => void (signOut.relocating = false),
  })
  return signOut
}
