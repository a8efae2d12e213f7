import { computed, reactive } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import type { VisitStep } from '@/flows/care/careVisit'
import { hasReached } from '@/flows/care/hasReached'
import { appealed } from '@/flows/care/isAppealed'
import { forgetLifeData } from '@/flows/care/lifeData'
import { submitted, takeStep } from '@/flows/steps/takeStep'
import { useCheckedForm } from '@/flows/form/useCheckedForm'
import { usePage } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import { isAudited, isRefused, SERVED, SIGNED_IN } from '@/records/care/careOrder'
import { checkVitals, SERVICE_RECORD_RULES } from '@/records/care/vitalSigns'
import { recordChecks, SECTIONS } from './checks'
import type { Visit } from './useVisit'
import type { OrderPhotos } from './useOrderPhotos'

/** Sends the service record, or the appeal against a refused audit, once nothing is missing. */
export function useSubmission(visit: Visit, photos: OrderPhotos) {
  const page = usePage()
  const { careOrderId, entries, plan } = visit
  const checks = recordChecks(entries, photos)
  const next = computed((): VisitStep | undefined => {
    if (visit.appeals) return 'appeal'
    if (visit.viewOnly) return
    return visit.status === SIGNED_IN ? 'submit' : visit.status === SERVED ? 'signOut' : undefined
  })
  const form = useCheckedForm({
    names: SECTIONS,
    checks: () => (visit.appeals ? checks.appeal : next.value === 'submit' ? checks.submission : []),
  })

  const sure = (message: string) => page.ask({ message, confirm: '确认提交', cancel: '返回' })

  /** What the phone keeps of an order until its record stands. */
  function forget() {
    $storage.remove(careOrderId)
    plan.forget()
    forgetLifeData({ careOrderId, careCustName: visit.order?.careCustName })
  }

  const submit = () =>
    form.submit(async () => {
      const isIdle = plan.selectable && !plan.chosen.length
      if (isIdle && !(await sure('没有勾选任何服务项目，确认提交吗？'))) return
      const items = plan.record()
      const record = {
        serviceMark: visit.order?.serviceMark,
        ...items,
        ...entries.vitals,
        evaluateScore: entries.stars,
        performerMark: entries.remark,
      }
      const body = {
        base64: entries.signature,
        bizId: careOrderId,
        voice: entries.voice,
        ...items,
        param: JSON.stringify(record),
      }
      await takeStep({
        about: `careorder/visit/${careOrderId}`,
        send: () => api.execute.submit(body),
        holds: () => hasReached(careOrderId, SERVED),
        maskText: '加载中',
        text: submitted,
        stored(isAnswered) {
          forget()
          if (!isAnswered) void visit.reload()
        },
        done: () => visit.reached(SERVED), // not before: a second tap would hit the sign-out
      })
    })

  async function isAppealed() {
    const answer = await accepted(() => api.execute.getDetail({ careOrderId }))
    return answer?.data && isAudited(answer.data) ? !isRefused(answer.data) : undefined
  }

  const appeal = () =>
    form.submit(async () => {
      const unmeasured = checkVitals(entries.vitals, SERVICE_RECORD_RULES)
      if (unmeasured && !(await sure(`${unmeasured}，仍要提交申述吗？`))) return
      const body = {
        careOrderId,
        representationsReason: entries.reason,
        auditStatus: '0' as const,
        ...entries.vitals,
        voice: entries.voice,
        evaluateFile: visit.order?.evaluateFile,
      }
      const outcome = await takeStep({
        about: `careorder/appeal/${careOrderId}`,
        send: () => api.hlyWorkOrder.applyForAppeal(body),
        holds: isAppealed,
        maskText: '加载中',
        text: appealed,
        done: () => page.back(),
      })
      return outcome === 'done'
    })

  return reactive({ next, form, submit, appeal })
}
