import { api } from '@/api'
import { findPlace } from '@/flows/sign/locate'
import { useSignStep } from '@/flows/sign/useSignStep'
import { submitted } from '@/flows/steps/takeStep'
import { tellOutcome } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { sameCode } from '@/records/codes'
import {
  AT_HOME,
  DONE,
  OPEN,
  UNPLACED,
  type CustomerFollowup,
  type VisitItem,
} from '@/records/followUp/customerFollowup'
import { readDistance } from '@/records/signAnswers'
import { formOf } from '@/utils/formOf'
import { lostSignOut } from './lostSignOut'
import type { ReturnVisit } from './useReturnVisit'

/** Signs a home visit in, which makes its record, and out, which ends it: by position, or by a photo of the door plate. */
export function useHomeSigning(
  { visitType, customerId }: VisitItem,
  visit: ReturnVisit,
  entered: () => Pick<CustomerFollowup, 'remark' | 'customerSign'>,
) {
  const page = usePage()
  const { followupId, record, load, ask } = visit

  async function findOpen() {
    const open = { customerId, followupType: AT_HOME }
    const { code, data } = await api.followUpVisit.getFollowupSignInDetails(visitType, open)
    if (code !== 200) return undefined
    followupId.value = data?.followupId
    return Boolean(data?.followupId)
  }

  async function begin(signed: Record<string, string>) {
    const body = { ...signed, executeStatus: OPEN, fileType: 0, followupType: AT_HOME, customerId }
    const answer = await api.followUpVisit.addOrUpdateFollowup(visitType, formOf(body))
    if (answer.code !== 200) return answer
    followupId.value = answer.data?.followupId
    if (!followupId.value) await findOpen() // or another tap would make a second visit
    return answer
  }

  const signIn = useSignStep({
    maskText: '发起签到中',
    locate: findPlace,
    check: ({ lnglat, address }) => begin({ signInLnglat: lnglat, signInAddr: address }),
    photo: (signInPng) => begin({ signInAddr: UNPLACED, signInPng }),
    read: readDistance,
    holds: findOpen,
    accepted() {
      void tellOutcome('签到成功')
      void load()
    },
  })

  const sent = lostSignOut(visitType, customerId)

  function end(signed: Record<string, string | undefined>) {
    sent.note()
    const body = { ...signed, ...entered(), executeStatus: DONE, fileType: 0, followupType: AT_HOME }
    const form = formOf({ ...body, followupId: followupId.value })
    return api.followUpVisit.addOrUpdateFollowup(visitType, form)
  }

  const signOut = useSignStep({
    maskText: '发起签退中',
    photoText: '提交中...',
    locate: findPlace,
    check({ lnglat, address }) {
      const { signInLnglat, signInAddr } = record.value ?? {}
      const here = signInAddr === UNPLACED ? undefined : lnglat // a photo of the door plate proved no position
      return end({
        signOutLnglat: lnglat,
        signOutAddr: address,
        signInLnglat: signInLnglat || here,
        signInAddr: signInAddr || address,
      })
    },
    photo: (signOutPng) => end({ signOutAddr: UNPLACED, signOutPng }),
    read: readDistance,
    carriesRecord: true,
    async holds() {
      const { code, data } = await ask()
      return code === 200 && data?.executeStatus != null ? sameCode(data.executeStatus, DONE) : undefined
    },
    accepted(by, isAnswered) {
      sent.forget()
      page.setDone(true)
      void tellOutcome(!isAnswered ? submitted() : by === 'position' ? '签退成功' : '回访提交成功')
      void (isAnswered ? page.back() : load())
    },
    refused: sent.forget,
  })

  return { signIn, signOut }
}
