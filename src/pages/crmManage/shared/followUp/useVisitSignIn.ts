import { useSignStep } from '@/flows/sign/useSignStep'
import { findPlace } from '@/flows/sign/locate'
import { tellOutcome } from '@/platform/feedback'
import { sameCode } from '@/records/codes'
import { CREATED, SIGNED_IN } from '@/records/crm/crmOrder'
import type { Verdict } from '@/records/signAnswers'
import { isEnded, type ApiResult } from '@/utils/request'
import type { CrmVariant } from '../variant'
import type { FollowUp } from './useFollowUp'
import { NOWHERE, TOO_FAR } from './useSubmission'

function read(answer: ApiResult): Verdict {
  const { code, msg: text = '' } = answer
  if (code === 200) return { kind: 'accepted' }
  if (isEnded(answer)) return { kind: 'ended' }
  return text.includes(TOO_FAR) ? { kind: 'far', reason: text } : { kind: 'refused', text }
}

/** Signs a home visit in at the customer's. Refused or without a line, it is taken again from the same page. */
export const useVisitSignIn = (
  { orders }: CrmVariant,
  { orderId, order, failed, load, isCreated, isRefused, isStored }: FollowUp,
) =>
  useSignStep({
    maskText: '发起签到中',
    locate: () => findPlace(),
    check: ({ lnglat, address }) =>
      orders.checkPosition({ orderId, status: SIGNED_IN, signInLnglat: lnglat, signInAddr: address }),
    photo: (signInPng) =>
      orders.checkPosition({ orderId, status: SIGNED_IN, signInAddr: NOWHERE, signInPng }),
    read,
    holds: () => isStored((status) => !sameCode(status, CREATED)),
    async accepted() {
      void tellOutcome('签到成功')
      await load()
      // the order need not tell so yet
      if (!failed.value && isCreated.value) order.value = { ...order.value!, status: SIGNED_IN }
    },
    refused: () => (isRefused.value = true),
  })
