import { computed, reactive } from 'vue'
import { useRecord } from '@/flows/useRecord'
import { usePage } from '@/platform/pages'
import { AUDIT_REFUSED, isStillRefused, SERVED } from '@/records/care/careOrder'
import { PROJECT, type ProjectCareOrder, type ProjectStatus } from '@/records/care/projectOrder'
import { loadOrder } from '../orderState'
import type { VisitRole } from './roles'

const { booked, signedIn, submitted, signedOut } = PROJECT

/** The visit that the page was opened for, how far it is, and what the staff enters. */
export function useVisit(role: VisitRole) {
  const { query } = usePage()
  const { careOrderId = '' } = query
  const isView = role.isView(Number(query.disabled))

  const entries = reactive({
    remark: '',
    stars: 5,
    /** Empty, an address, or new as a data URL; the signature as well. */
    voice: '',
    signature: '',
    reason: '',
  })

  const { record, failed, load } = useRecord(() => loadOrder(careOrderId), {
    eachShow: true, // other services may have been chosen meanwhile
    loaded: takeOver,
  })

  /** How far the visit is: each of the codes is a step from BOOKED on. */
  const status = computed(() => {
    const code = Number(record.value?.order.careOrderStatus)
    return [signedIn, submitted, signedOut].filter((reached) => code >= Number(reached)).length
  })
  const viewOnly = computed(() => isView || status.value >= SERVED)
  /** A refused visit that is opened to be looked at is appealed, unless it has been booked anew or appealed since. */
  const appeals = computed(
    () =>
      !!role.remark &&
      isView &&
      query.auditStatus === AUDIT_REFUSED &&
      record.value?.order.careOrderStatus !== booked &&
      isStillRefused(record.value?.order),
  )
  const closed = computed(() => viewOnly.value && !appeals.value)
  const itemNames = computed(() => record.value?.items.map(({ itemName }) => itemName).join(',') ?? '')

  let takenOver = false
  /** What has been entered since then stays when the record loads anew. */
  function takeOver({ order }: ProjectCareOrder) {
    if (takenOver) return
    takenOver = true
    Object.assign(entries, {
      remark: order.performerMark ?? '',
      stars: Number(order.evaluateScore) || 5,
      voice: order.evaluateFile ?? '',
      signature: order.sign ?? '',
    })
  }

  /** Shows what the back end holds in place of what has been entered. */
  function reload() {
    takenOver = false
    return load()
  }

  /** The back end has accepted a step; the record may load anew later. */
  function reached(careOrderStatus: ProjectStatus) {
    const visit = record.value!
    record.value = { ...visit, order: { ...visit.order, careOrderStatus } }
  }

  return reactive({
    role,
    careOrderId,
    title: computed(() => (appeals.value ? '申诉' : isView && role.remark ? '工单详情' : role.title)),
    viewOnly,
    appeals,
    entries,
    record,
    failed,
    status,
    closed,
    itemNames,
    load,
    reload,
    reached,
  })
}

export type Visit = ReturnType<typeof useVisit>
