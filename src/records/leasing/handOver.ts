import type { Code, Id } from '@/records/codes'
import type { LeasedDevice } from './leaseDevice'
import { chosenSpec, type ListedCard } from './productCard'

/** A leased unit that is handed over, with the days for which it is leased: as the order has them, or as chosen. */
export interface LeaseLine extends LeasedDevice {
  timeArr: (string | undefined)[]
}

export const leaseLine = (unit: LeasedDevice): LeaseLine => ({
  ...unit,
  timeArr: [unit.startDate, unit.endDate],
})

/** Why these devices cannot be handed over. */
export const handOverFault = (cards: ListedCard[]) => (cards.every(chosenSpec) ? undefined : '请选择规格')

/** What is handed over, as JSON text: bought devices, then leased units. Each line names the configuration. */
export function handOverParam(
  cards: ListedCard[],
  units: LeaseLine[],
  order: { serviceType: Code; custId: Id; workOrderId: Id },
): string {
  const bought = cards.map((card) => ({
    astProductId: chosenSpec(card)?.id,
    num: card.number,
    astType: 1,
  }))
  const leased = units.map(({ timeArr: [startDate, endDate], astSubId, astProductId }) => ({
    astType: 2,
    startDate,
    endDate,
    astSubId,
    num: 1,
    astProductId,
  }))
  return JSON.stringify([...bought, ...leased].map((line) => ({ ...line, ...order })))
}
