import { computed, reactive } from 'vue'
import { api } from '@/api'
import { SECTION_NAMES, type VisitStep } from '@/flows/care/careVisit'
import { appealed, isAppealed } from '@/flows/care/isAppealed'
import { forgetLifeData } from '@/flows/care/lifeData'
import { submitted, takeStep } from '@/flows/steps/takeStep'
import { filled, photoChecks, type Check } from '@/flows/form/checks'
import { useCheckedForm } from '@/flows/form/useCheckedForm'
import { usePage } from '@/platform/pages'
import { SERVED } from '@/records/care/careOrder'
import { PROJECT } from '@/records/care/projectOrder'
import { homeVisit } from '../line'
import { hasReached } from '../orderState'
import { VISIT_PAGES } from '../visitPages'
import type { OrderPhotos } from './useOrderPhotos'
import type { Visit } from './useVisit'

type Section = keyof typeof SECTION_NAMES

/** Sends the record of the visit, or the appeal against a refused audit, once nothing is missing. */
export function useSubmission(visit: Visit, photos: OrderPhotos) {
  const page = usePage()
  const { careOrderId, entries, role } = visit

  const { atLeast, stored } = photoChecks(photos)
  const taken: Check<Section>[] = [
    atLeast(1, 'preServicePicture', '必须上传至少1张以上的服务前图片!'),
    atLeast(1, 'inServicePicture', '必须上传至少1张以上的服务中图片!'),
    atLeast(1, 'afterServicePicture', '必须上传至少1张以上的服务后图片!'),
    ...stored(['abnormalExplainPicture', 'preServicePicture', 'inServicePicture', 'afterServicePicture']),
  ]
  const spoken = filled('voice', () => entries.voice, '客户语音评价不能为空！')
  const toSubmit: Check<Section>[] = [
    filled('signature', () => entries.signature, '签名不能为空！'),
    spoken,
    ...(role.remark ? taken : []),
  ]
  const toAppeal: Check<Section>[] = [
    ...taken,
    spoken,
    filled('reason', () => entries.reason, '申述理由不能为空'),
  ]

  /** The order's state alone tells what can be sent. */
  const next = computed((): VisitStep | undefined => {
    if (visit.appeals) return 'appeal'
    const { careOrderStatus } = visit.record?.order ?? {}
    const isUnchosen = [PROJECT.signedIn, PROJECT.inService].some((code) => code === careOrderStatus)
    if (isUnchosen && !visit.viewOnly) return 'choose'
    return careOrderStatus === PROJECT.chosen ? 'submit' : visit.status === SERVED ? 'signOut' : undefined
  })
  const form = useCheckedForm({
    names: SECTION_NAMES,
    checks: () => (visit.appeals ? toAppeal : next.value === 'submit' ? toSubmit : []),
  })

  const choose = () => page.openPage(VISIT_PAGES.choice, { careOrderId, inVisit: 1 })

  const submit = () =>
    form.submit(async () => {
      const body = {
        careOrderId,
        careOrderStatus: 40 as const,
        signBase64: entries.signature,
        voiceBase64: entries.voice,
        evaluateScore: entries.stars,
        ...(role.remark && { performerMark: entries.remark }),
      }
      await takeStep({
        about: `projectcareorder/visit/${careOrderId}`,
        send: () => api.homeVisitHlyWorkOrder.submitOrder(body),
        holds: () => hasReached(careOrderId, PROJECT.submitted),
        maskText: '加载中',
        text: submitted,
        stored(isAnswered) {
          forgetLifeData({ careOrderId, careCustName: visit.record!.customer.careCustName })
          if (!isAnswered) void visit.reload()
        },
        done: () => visit.reached(PROJECT.submitted), // not before: a second tap would hit the sign-out
      })
    })

  const appeal = () =>
    form.submit(async () => {
      const { order, customer } = visit.record!
      const { temperature, pulse, breathing, highPressure, lowPressure, evaluateFile } = order
      const { careCustName } = customer
      const body = {
        careOrderId,
        representationsReason: entries.reason,
        auditStatus: '0' as const,
        ...{ temperature, pulse, breathing, highPressure, lowPressure },
        voice: entries.voice,
        evaluateFile,
      }
      const outcome = await takeStep({
        about: `projectcareorder/appeal/${careOrderId}`,
        send: () => api.homeVisitHlyWorkOrder.applyForAppeal(body),
        holds: () => isAppealed(homeVisit, { careOrderId, careCustName }),
        maskText: '加载中',
        text: appealed,
        done: () => page.back(),
      })
      return outcome === 'done'
    })

  return reactive({ next, form, choose, submit, appeal })
}
