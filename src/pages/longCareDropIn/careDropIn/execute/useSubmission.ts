import { computed } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { carryOut } from '@/flows/carryOut'
import { forgetLifeData } from '@/flows/care/lifeData'
import { useSubmitLock } from '@/flows/useSubmitLock'
import { notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import { SERVED, SIGNED_IN } from '@/records/care/careOrder'
import { APPEAL, faultsOf, NOTHING, SECTION_NAMES, SUBMISSION, type Evidence, type Section } from './checks'
import { PHOTO_GROUPS } from './photoGroups'
import type { Visit } from './useVisit'
import type { VisitPhotos } from './useVisitPhotos'

/** Sends the service record, or the appeal against a refused audit, once nothing is missing. */
export function useSubmission(visit: Visit, { queue }: VisitPhotos, goTo: (section: Section) => void) {
  const page = usePage()
  const { run, busy } = useSubmitLock()
  const { careOrderId, entries, plan } = visit

  const checks = visit.appeals ? APPEAL : SUBMISSION
  const required = new Set(faultsOf(checks, NOTHING).map(({ section }) => section))
  const open = computed(() => visit.appeals || (!visit.viewOnly && visit.status === SIGNED_IN))
  const evidence = computed(() => ({
    ...entries,
    photos: Object.fromEntries(
      PHOTO_GROUPS.map(({ key }) => [key, queue.groups[key].items]),
    ) as Evidence['photos'],
  }))
  /** What is missing, in the order in which it is asked for. */
  const faults = computed(() => (open.value ? faultsOf(checks, evidence.value) : []))
  const missing = computed(() => [...new Set(faults.value.map(({ section }) => SECTION_NAMES[section]))])
  /** How far a section is, for its head. */
  const stateOf = (section: Section) => ({
    'data-section': section,
    required: open.value && required.has(section),
    missing: faults.value.find((fault) => fault.section === section)?.state,
  })

  const send = (step: Parameters<typeof carryOut>[0], done: () => Promise<void> | boolean) =>
    run(async () => {
      const fault = faults.value[0]
      if (fault) {
        goTo(fault.section)
        return void notice(fault.text)
      }
      if ((await carryOut(step)) === 'done') return done()
    })

  /** When the answer was lost on its way, the order tells that the record is there, and shows what was stored. */
  async function isServed() {
    const answer = await accepted(() => api.execute.findCareOrderById({ careOrderId }))
    const served = answer && Number(answer.data?.implStatus) >= SERVED
    if (served) await visit.load()
    return served
  }

  const submit = () =>
    send(
      {
        send() {
          const items = plan.record()
          const record = {
            serviceMark: visit.order?.serviceMark,
            ...items,
            ...entries.vitals,
            evaluateScore: entries.stars,
            performerMark: entries.remark,
          }
          return api.execute.submit({
            base64: entries.signature,
            bizId: careOrderId,
            voice: entries.voice,
            ...items,
            param: JSON.stringify(record),
          })
        },
        holds: isServed,
      },
      () => {
        visit.status = SERVED
        $storage.remove(careOrderId)
        plan.forget()
        forgetLifeData({ careOrderId, careCustName: visit.order?.careCustName })
        return notice('提交成功') // locked until it has closed: a second tap would hit the sign-out
      },
    )

  const appeal = () =>
    send(
      {
        send: () =>
          api.hlyWorkOrder.applyForAppeal({
            careOrderId,
            representationsReason: entries.reason,
            auditStatus: '0',
            ...entries.vitals,
            voice: entries.voice,
            evaluateFile: visit.order?.evaluateFile,
          }),
      },
      () => {
        void notice('申述提交成功').then(() => page.back())
        return true
      },
    )

  return { open, busy, missing, stateOf, submit, appeal }
}
