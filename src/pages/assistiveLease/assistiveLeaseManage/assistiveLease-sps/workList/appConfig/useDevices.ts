/*
 * Keeps the cards to buy and to lease, what may be offered beside them, and the first day for a
 * new lease. `show` brings all of these in line with a service type and its proposal: a first
 * configuration keeps the chosen cards, any other type replaces them with the renewed ones.
 */
import { ref, shallowRef } from 'vue'
import { api } from '@/api'
import type { Moment } from '@/components/pickers/timeColumns'
import { useProductCards } from '@/flows/leasing/useProductCards'
import { notice } from '@/platform/feedback'
import { sameCode, type Code } from '@/records/codes'
import { FIRST, renewedCards } from '@/records/leasing/configuration'
import { leaseLack, type ConfigurationProposal, type DeviceOffer } from '@/records/leasing/productCard'
import { addDays, parseDate } from '@/utils/date'

/** The devices of a configuration: what its service type proposes, and what is added or taken away by hand. */
export function useDevices() {
  const buy = useProductCards({ load: api.configTable.addCard })
  const lease = useProductCards({
    load: api.configTable.addCard,
    once: true,
    // The lack that `leaseLack` finds is told first; missing dates count only when it finds none.
    lackOf: (card) => leaseLack(card) ?? (card.datetimerange?.length ? undefined : '待选日期'),
  })
  const offer = shallowRef<DeviceOffer>({ buy: [], lease: [] })
  const opened = new Date()
  const firstLeaseDay = ref<Moment>(opened)

  function show(type: Code, proposal: Partial<ConfigurationProposal> = {}) {
    const renewed = renewedCards(type, proposal)
    const isFirst = sameCode(type, FIRST)
    const isOffered = isFirst || renewed
    // Without a first configuration or renewed cards both lists are empty, so nothing of the
    // proposal is offered.
    offer.value = {
      buy: (isOffered && proposal.buyList) || [],
      lease: (isOffered && proposal.leaseList) || [],
    }
    if (isFirst) {
      // what has been chosen stays, but for the units that were to be leased on
      lease.set(lease.cards.map((card) => ({ ...card, nuiqueCode: undefined, astSubId: undefined })))
      firstLeaseDay.value = opened
      return
    }
    buy.set(renewed?.buy ?? [])
    lease.set(renewed?.lease ?? [])
    // By now both card lists have been emptied, so nothing of an earlier type is left beside the
    // notice.
    if (!renewed) return void notice('未使用过服务，请选择初次配置')
    const end = parseDate(proposal.lease?.[0]?.endDate)
    // The new lease follows the old without overlap: one that ends on the 31st lets the next begin
    // on the 1st. Only the first lease of the proposal is looked at.
    firstLeaseDay.value = end ? addDays(end, 1) : opened
  }

  return { buy, lease, offer, firstLeaseDay, show }
}
