import { computed, reactive, ref, shallowRef } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { usePlanItems } from '@/flows/care/usePlanItems'
import { usePage } from '@/platform/pages'
import { readJson } from '@/platform/query'
import { $storage } from '@/platform/storage'
import { AUDIT_REFUSED, SERVED, SIGNED_IN, SIGNED_OUT, type CareOrder } from '@/records/care/careOrder'
import { noVitalSigns, vitalSignsOf, type VitalSigns } from '@/records/care/vitalSigns'

/** The order that the page was opened for, how far it is, and what the nurse enters. */
export function useVisit() {
  const { query } = usePage()
  const { careCustId = '' } = query
  const careOrderId = (query.careOrderId ?? '') as `${number}`
  const viewOnly = !!Number(query.disabled)
  /** A refused order that is opened to be looked at is appealed. */
  const appeals = viewOnly && query.auditStatus === AUDIT_REFUSED

  const status = ref(Number(query.implStatus || SIGNED_IN))
  const order = shallowRef<CareOrder>()
  const failed = ref(false)
  const plan = usePlanItems()
  const entries = reactive({
    vitals: noVitalSigns(),
    remark: '',
    stars: 5,
    /** Empty, an address, or new as a data URL; the signature as well. */
    voice: '',
    signature: '',
    reason: '',
  })

  /** The record is with the back end: photos and recording stay as they are, unless they are appealed. */
  const closed = computed(() => status.value === SERVED || (status.value === SIGNED_OUT && !appeals))
  const vitalsSaved = computed(() => !!order.value && !!vitalSignsOf(order.value))

  function show(data: CareOrder) {
    order.value = data
    plan.load(data)
    entries.vitals = vitalSignsOf(data) ?? readJson<VitalSigns>($storage.get(careOrderId)) ?? noVitalSigns()
    entries.stars = Number(data.evaluateScore) || 5
    entries.voice = data.evaluateFile ?? ''
    if (status.value === SIGNED_IN) return
    entries.remark = data.performerMark ?? ''
    entries.signature = data.sign ?? ''
  }

  async function load() {
    failed.value = false
    const answer = await accepted(() => api.execute.getDetail({ careOrderId }))
    if (answer?.data) show(answer.data)
    else failed.value = true
  }

  /** What is typed before the submission outlives the page. */
  function enterVitals(vitals: VitalSigns) {
    entries.vitals = vitals
    if (!viewOnly) $storage.set(careOrderId, JSON.stringify(vitals))
  }

  return reactive({
    careOrderId,
    careCustId,
    viewOnly,
    appeals,
    status,
    closed,
    order,
    failed,
    plan,
    entries,
    vitalsSaved,
    load,
    enterVitals,
  })
}

export type Visit = ReturnType<typeof useVisit>
