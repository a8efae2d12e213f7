import { computed, reactive } from 'vue'
import { useRecord } from '@/flows/useRecord'
import { usePage } from '@/platform/pages'
import { CREATED, FINISHED, LOCKED, type CrmOrder } from '@/records/crm/crmOrder'
import { intentionsOf, PHONE, WAITING } from '@/records/crm/enums'
import type { CrmVariant } from '../variant'

/** What has come of a follow-up, as its form holds it. */
const entriesOf = (order?: CrmOrder) => ({
  // "waiting" is how it begins: nobody has chosen it
  followerStatus: order?.followerStatus === WAITING ? '' : (order?.followerStatus ?? ''),
  intention: intentionsOf(order?.intentionBusiness),
  nextType: order?.nextType ?? '',
  nextAppointTime: order?.nextAppointTime ?? '',
  remark: order?.remark ?? '',
})
export type FollowUpEntries = ReturnType<typeof entriesOf>

/** A follow-up order with what is typed for it. Loaded again, after a sign-in, it leaves alone what the user has touched. */
export function useFollowUp({ orders }: CrmVariant) {
  const { orderId = '', type } = usePage().query
  const entries = reactive(entriesOf())
  let untouched = entriesOf()

  const isTouched = (field: keyof FollowUpEntries) =>
    JSON.stringify(entries[field]) !== JSON.stringify(untouched[field])
  const fields = Object.keys(untouched) as (keyof FollowUpEntries)[]

  function take(order: CrmOrder) {
    const stored = entriesOf(order)
    const isOver = order.status === LOCKED || order.status === FINISHED // by another phone: nothing typed here counts
    for (const field of fields)
      if (isOver || !isTouched(field)) Object.assign(entries, { [field]: stored[field] })
    untouched = stored
  }

  const ask = () => orders.getOrderDetailById(orderId)
  const { record: order, failed, load } = useRecord(ask, { loaded: take })
  const status = computed(() => order.value?.status)

  return {
    orderId,
    order,
    failed,
    load,
    entries,
    isEntered: () => fields.some(isTouched),
    isPhone: computed(() => (order.value ? order.value.type === PHONE : type === 'phoneFollow')),
    isCreated: computed(() => status.value === CREATED),
    isLocked: computed(() => status.value === LOCKED),
    isFinished: computed(() => status.value === FINISHED),
    /** Whether the back end has the order like this; undefined when nobody can tell. */
    async isStored(test: (order: CrmOrder) => boolean) {
      const { code, data } = await ask()
      return code === 200 && data ? test(data) : undefined
    },
  }
}

export type FollowUp = ReturnType<typeof useFollowUp>
