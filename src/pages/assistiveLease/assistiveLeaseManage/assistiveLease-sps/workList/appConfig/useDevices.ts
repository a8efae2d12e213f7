import { ref, shallowRef } from 'vue'
import { api } from '@/api'
import type { Moment } from '@/components/pickers/timeColumns'
import { useProductCards } from '@/flows/leasing/useProductCards'
import { notice } from '@/platform/feedback'
import { sameCode, type Code } from '@/records/codes'
import { FIRST, renewedCards } from '@/records/leasing/configuration'
import type { ConfigurationProposal, DeviceOffer } from '@/records/leasing/productCard'
import { addDays, parseDate } from '@/utils/date'

/** The devices of a configuration: what its service type proposes, and what is added or taken away by hand. */
export function useDevices() {
  const buy = useProductCards({ load: api.configTable.addCard })
  const lease = useProductCards({ load: api.configTable.addCard, once: true })
  const offer = shallowRef<DeviceOffer>({ buy: [], lease: [] })
  const firstLeaseDay = ref<Moment>(new Date())

  function show(type: Code, proposal: Partial<ConfigurationProposal> = {}) {
    const renewed = renewedCards(type, proposal)
    const isFirst = sameCode(type, FIRST)
    if (!isFirst && !renewed) {
      notice('未使用过服务，请选择初次配置')
      offer.value = { buy: [], lease: [] }
      buy.set([])
      lease.set([])
      return
    }
    offer.value = { buy: proposal.buyList ?? [], lease: proposal.leaseList ?? [] }
    // what has been chosen stays; a first configuration goes on with no unit
    if (!renewed)
      return lease.set(lease.cards.map((card) => ({ ...card, nuiqueCode: undefined, astSubId: undefined })))
    buy.set(renewed.buy)
    lease.set(renewed.lease)
    const end = renewed.lease.length ? parseDate(proposal.lease?.[0]?.endDate) : undefined
    if (end) firstLeaseDay.value = addDays(end, 1)
  }

  return { buy, lease, offer, firstLeaseDay, show }
}
