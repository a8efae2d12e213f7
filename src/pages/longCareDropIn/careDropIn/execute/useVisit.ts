import { computed, reactive, ref } from 'vue'
import { api } from '@/api'
import { usePlanItems } from '@/flows/care/usePlanItems'
import { useRecord } from '@/flows/useRecord'
import { usePage } from '@/platform/pages'
import { readJson } from '@/platform/query'
import { $storage } from '@/platform/storage'
import {
  AUDIT_REFUSED,
  BOOKED,
  isStillRefused,
  progressOf,
  SERVED,
  SIGNED_IN,
  SIGNED_OUT,
  type CareOrder,
} from '@/records/care/careOrder'
import { noVitalSigns, vitalSignsOf, type VitalSigns } from '@/records/care/vitalSigns'
import { sameCode, type Id } from '@/records/codes'
import type { ApiResult } from '@/utils/request'

/** The order's record, with what the plain order alone tells: how far it is, and one of the photo groups. */
export async function loadOrder(careOrderId: Id): Promise<ApiResult<CareOrder>> {
  const [detail, order] = await Promise.all([
    api.execute.getDetail({ careOrderId }),
    api.execute.findCareOrderById({ careOrderId }),
  ])
  if (detail.code !== 200 || !detail.data) return detail
  if (order.code !== 200 || !order.data) return order
  const { implStatus, abnormalExplainPicture, abnormalExplainPictureBizFiles } = order.data
  const more = { implStatus, abnormalExplainPicture, abnormalExplainPictureBizFiles }
  return { ...detail, data: { ...detail.data, ...more } }
}

/** The order that the page was opened for, how far it is, and what the nurse enters. */
export function useVisit() {
  const { query } = usePage()
  const { careCustId = '' } = query
  const careOrderId = (query.careOrderId ?? '') as `${number}`
  const isBooked = sameCode(query.implStatus, BOOKED)
  const viewOnly = !!Number(query.disabled)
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

  const { record: order, failed, load } = useRecord(() => loadOrder(careOrderId), { loaded: takeOver })

  /** Where the record does not tell it. */
  const known = ref(Number(query.implStatus || SIGNED_IN))
  /** As the back end knows it: the address of the page may be older. */
  const status = computed(() => progressOf(order.value ?? {}) ?? known.value)
  /** A refused order that is opened to be looked at is appealed, until the appeal has arrived. */
  const appeals = computed(
    () =>
      viewOnly &&
      query.auditStatus === AUDIT_REFUSED &&
      (!order.value || status.value >= SERVED) && // it may have been booked anew since
      isStillRefused(order.value),
  )
  /** The record is with the back end: photos and recording stay as they are, unless they are appealed. */
  const closed = computed(() => status.value === SERVED || (status.value === SIGNED_OUT && !appeals.value))
  const vitalsSaved = computed(() => !!order.value && !!vitalSignsOf(order.value))

  let takenOver = false
  /** What the nurse has entered since then stays when the record loads anew. */
  function takeOver(data: CareOrder) {
    // what is done is chosen here, and the record can still hold an earlier choice
    if (!viewOnly && status.value < SERVED) order.value = { ...data, actualContentDesc: undefined }
    plan.load(data) // also what the sign-in has added; ticks stay
    if (takenOver) return
    takenOver = true
    entries.vitals = vitalSignsOf(data) ?? readJson<VitalSigns>($storage.get(careOrderId)) ?? noVitalSigns()
    entries.stars = Number(data.evaluateScore) || 5
    entries.voice = data.evaluateFile ?? ''
    if (status.value < SERVED) return
    entries.remark = data.performerMark ?? ''
    entries.signature = data.sign ?? ''
  }

  /** Shows what the back end holds in place of what has been entered. */
  function reload() {
    takenOver = false
    return load()
  }

  /** The back end has accepted a step; the record may load anew later. */
  function reached(implStatus: number) {
    known.value = implStatus
    if (order.value) order.value = { ...order.value, implStatus }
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
    isBooked,
    appeals,
    status,
    closed,
    order,
    failed,
    plan,
    entries,
    vitalsSaved,
    load,
    reload,
    reached,
    enterVitals,
  })
}

export type Visit = ReturnType<typeof useVisit>
