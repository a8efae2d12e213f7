import { computed, reactive, ref } from 'vue'
import { useRecord } from '@/flows/useRecord'
import { usePage } from '@/platform/pages'
import { sameCode, type Code } from '@/records/codes'
import { CREATED, FINISHED, LOCKED, type CrmOrder } from '@/records/crm/crmOrder'
import { intentionsOf, WAITING } from '@/records/crm/enums'
import type { CrmVariant } from '../variant'

const is = (status: string, order?: CrmOrder) => sameCode(order?.status, status)

/** What has come of a follow-up, as its form holds it. */
const entriesOf = (order?: CrmOrder) => ({
  // "waiting" is how it begins: nobody has chosen it, unless the content stands
  followerStatus:
    sameCode(order?.followerStatus, WAITING) && !is(LOCKED, order) ? '' : String(order?.followerStatus ?? ''),
  intention: intentionsOf(order?.intentionBusiness),
  nextType: String(order?.nextType ?? ''),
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
    const isOver = is(LOCKED, order) || is(FINISHED, order) // by another phone: nothing typed here counts
    for (const field of fields)
      if (isOver || !isTouched(field)) Object.assign(entries, { [field]: stored[field] })
    untouched = stored
  }

  const ask = () => orders.getOrderDetailById(orderId)
  const { record: order, failed, load } = useRecord(ask, { loaded: take })

  const isPhone = type === 'phoneFollow'
  const isCreated = computed(() => is(CREATED, order.value))
  /** The back end has refused the sign-in, and not for the place: what is submitted now is for it to judge. */
  const isRefused = ref(false)

  return {
    orderId,
    order,
    failed,
    load,
    entries,
    isEntered: () => fields.some(isTouched),
    isPhone,
    isCreated,
    isRefused,
    /** A home visit that is to be signed in before anything else. */
    signsIn: computed(() => !isPhone && isCreated.value && !isRefused.value),
    isLocked: computed(() => is(LOCKED, order.value)),
    isFinished: computed(() => is(FINISHED, order.value)),
    /** Whether the order has such a status at the back end; undefined when nobody can tell. */
    async isStored(test: (status: Code) => boolean) {
      const { code, data } = await ask()
      return code === 200 && data?.status !== undefined ? test(data.status) : undefined
    },
  }
}

export type FollowUp = ReturnType<typeof useFollowUp>
