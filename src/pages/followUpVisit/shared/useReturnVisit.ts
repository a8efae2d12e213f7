import { computed, ref, shallowRef } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import type { Id } from '@/records/codes'
import { sameCode } from '@/records/codes'
import { DONE, type CustomerFollowup, type VisitItem } from '@/records/followUp/customerFollowup'

/** The record of a return visit, as soon as there is one. */
export function useReturnVisit(item: VisitItem, loaded: (record: CustomerFollowup) => void) {
  const followupId = ref<Id | undefined>(item.followupId)
  const record = shallowRef<CustomerFollowup>()
  const failed = ref(false)
  const remark = ref('')

  const ask = () => api.followUpVisit.getFollowupDetails(item.visitType, { followupId: followupId.value! })

  const isDone = computed(() => sameCode(record.value?.executeStatus, DONE))

  async function load() {
    if (!followupId.value) return
    failed.value = false
    const answer = await accepted(ask)
    if (!answer?.data) return void (failed.value = true)
    record.value = answer.data
    const { remark: stored = '' } = answer.data
    remark.value = isDone.value ? stored : remark.value || stored // what has been typed and not sent yet stays
    loaded(answer.data)
  }
  void load()

  return {
    followupId,
    record,
    failed,
    load,
    remark,
    ask,
    /** Who is visited: the entry tells it before there is a record. */
    customer: computed(() => {
      const { careCustName, custName, phone, familyMemberPhone } = record.value ?? {}
      return {
        name: careCustName || custName || item.name,
        phone: phone || item.phone,
        familyMemberPhone: familyMemberPhone || item.familyMemberPhone,
      }
    }),
    isDone,
  }
}

export type ReturnVisit = ReturnType<typeof useReturnVisit>
