import { reactive } from 'vue'
import type { SignStep } from '@/flows/sign/useSignStep'
import { doorPlateText, UNREADABLE } from '@/flows/sign/doorPlate'
import { findPlace, NoPlace } from '@/flows/sign/locate'
import { submitted } from '@/flows/steps/takeStep'
import { useStep } from '@/flows/steps/useStep'
import { takePhoto } from '@/platform/camera'
import { masked, notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { sameCode } from '@/records/codes'
import { FINISHED } from '@/records/crm/crmOrder'
import type { Problem } from '@/records/signAnswers'
import { isEnded } from '@/utils/request'
import { formOf } from '@/utils/formOf'
import type { CrmVariant } from '../variant'
import type { FollowUp } from './useFollowUp'
import type { VisitRecording } from './useVisitRecording'

/** What tells that the user is still at the customer's as a home visit ends. */
type Proof = { signOutAddr: string } & ({ signOutLnglat: string } | { signOutPng: string })

/** What the back end says of somebody who stands elsewhere. */
export const TOO_FAR = '距离不能超过'
export const NOWHERE = '定位失败'

/** Sends a follow-up with its recording. A home visit ends with it: `signOut` is for its `<RelocatePopup>`. */
export function useSubmission(variant: CrmVariant, followUp: FollowUp, voice: VisitRecording) {
  const page = usePage()
  const { orderId, order, load, entries, isPhone, isStored } = followUp
  const step = useStep({
    about: `${variant.routes.followUp}/${orderId}`,
    holds: () => isStored((status) => sameCode(status, FINISHED)),
  })
  /** It belongs to the submission until that has been refused: a better line may be found elsewhere. */
  let proof: Proof | undefined

  function outcome() {
    const { voiceUrl = '', voiceTime = 0 } = order.value!
    const { intention, ...entered } = entries
    const own = voice.recording.value
    const keepsStored = !own && !voice.isAnew.value
    return {
      orderId,
      ...entered,
      ...(variant.isFirst && { intentionBusiness: intention.join(',') }),
      voiceData: own?.file.name ?? (keepsStored ? voiceUrl : ''),
      voiceTime: own?.seconds ?? (keepsStored ? voiceTime : 0),
    }
  }

  async function send(): Promise<boolean> {
    const fields = outcome()
    const voiceFile = voice.recording.value?.file
    let refusal = ''
    let isOwn = true
    const isDone = await step.run({
      maskText: '提交中...',
      async send() {
        const signOut = isPhone ? {} : { status: FINISHED, ...proof }
        const answer = await variant.orders.submitOrder(formOf({ ...fields, ...signOut }, { voiceFile }))
        if (answer.code !== 200 && !isEnded(answer)) refusal = answer.msg ?? ' '
        return answer
      },
      text: (answer) => (answer ? '跟进记录提交成功' : submitted()),
      stored(isAnswered) {
        isOwn = isAnswered
        if (voiceFile && isOwn) voice.drop() // what the service has not got can still be handed in
      },
      pause: 0,
      done: () => (isOwn ? page.back() : load()),
    })
    if (isDone) return true
    if (refusal) proof = undefined
    if (refusal.includes(TOO_FAR)) {
      notice('') // the pop-up says it
      relocate(refusal)
    }
    return false
  }

  const signOut: SignStep = reactive({ relocating: false, reason: '', problem: 'far', start, photo })
  const relocate = (reason: string, problem: Problem = 'far') =>
    Object.assign(signOut, { relocating: true, reason, problem })

  /** Ends a home visit where the user stands; also "locate again". */
  async function start() {
    signOut.relocating = false
    proof = undefined
    await submit()
  }

  async function photo() {
    const plate = await takePhoto()
    if (!plate) return
    const signOutPng = await masked('加载中', () => doorPlateText(plate))
    if (!signOutPng) return void notice(UNREADABLE)
    proof = { signOutAddr: NOWHERE, signOutPng }
    signOut.relocating = false
    await send()
  }

  async function submit(): Promise<boolean> {
    // what is stored after a lost answer needs no proof any more
    if (!isPhone && !proof && !(await step.isStored())) {
      try {
        const { lnglat, address } = await masked('定位中', findPlace)
        proof = { signOutLnglat: lnglat, signOutAddr: address }
      } catch (error) {
        if (!(error instanceof NoPlace)) throw error
        relocate(error.message, 'lost')
        return false
      }
    }
    return send()
  }

  return { signOut, submit }
}
