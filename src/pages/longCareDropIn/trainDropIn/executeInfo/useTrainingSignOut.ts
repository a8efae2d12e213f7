import { reactive, type Ref } from 'vue'
import { api } from '@/api'
import { locate } from '@/flows/sign/locate'
import { trace } from '@/flows/sign/trace'
import { useSignStep, type SignStep } from '@/flows/sign/useSignStep'
import { notice } from '@/platform/feedback'
import { BOOKED, SIGNED_IN, SIGNED_OUT, type CareOrder } from '@/records/care/careOrder'
import { readSignIn, readSignOut } from '@/records/signAnswers'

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
 * that there is no submission before it.
 */
export function useTrainingSignOut(visit: {
  order: () => CareOrder
  status: Ref<number>
  record: () => TrainingRecord
  signedOut: () => void
}): SignStep {
  const log = (line: string) => trace('[培训执行] ', line, String(visit.order().careOrderId))

  const signOut: SignStep = useSignStep({
    maskText: '发起签退中',
    async check() {
      const place = await locate()
      if (!place) return void log('[签退] 高德返回失败状态码:')
      const { careCustId, careOrderId, appointTime } = visit.order()
      const { evaluateScore, voice, ...items } = visit.record()
      try {
        return await api.trainDropIn.checkPosition({
          careCustId: careCustId!,
          careOrderId,
          implStatus: SIGNED_OUT,
          signInAddr: place.address,
          signInLnglat: place.lnglat,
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
    photo(base64) {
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
    },
    read: readSignOut,
    accepted() {
      visit.status.value = SIGNED_OUT
      visit.signedOut()
    },
    refused: () => (signOut.relocating = false),
  })

  /** A visit opened before its sign-in is signed in first, by the same photo. */
  const signIn = useSignStep({
    maskText: '发起签到中',
    check: async () => undefined,
    photo: (base64) =>
      api.trainDropIn.addSignInPng({
        base64,
        bizId: visit.order().careOrderId,
        param: JSON.stringify({ lnglat: '0.0,0.0', evaluateScore: visit.record().evaluateScore }),
      }),
    read: readSignIn,
    accepted() {
      visit.status.value = SIGNED_IN
      signOut.relocating = false
      notice('签到成功')
    },
  })

  return reactive({
    get relocating() {
      return signOut.relocating
    },
    set relocating(shown) {
      signOut.relocating = shown
    },
    start: () => signOut.start(),
    photo: () => (visit.status.value === BOOKED ? signIn : signOut).photo(),
  })
}
