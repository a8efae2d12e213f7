import { sameCode, type Code } from '@/records/codes'
import type { LeasedDevice } from './leaseDevice'
import { listChecked, type ConfigurationProposal, type ListedCard } from './productCard'

export type Half = 'buy' | 'lease'

/** The service types of a configuration. */
export const FIRST = 1
export const RENEWED_LEASE = 2

/** What the customer had and gets again, by service type. A first configuration renews nothing. */
const RENEWED: Record<string, Half[]> = {
  [FIRST]: [],
  [RENEWED_LEASE]: ['lease'],
  3: ['buy'],
  4: ['buy', 'lease'],
}
const renewedHalves = (type: Code) => RENEWED[String(type)] ?? []

/** Whether devices of a half belong to the service type. */
export const hasHalf = (type: Code, half: Half) => sameCode(type, FIRST) || renewedHalves(type).includes(half)

/** One card for each leased unit: that of its product, else one of its category. */
function pairUnits(cards: ListedCard[], units: LeasedDevice[]): ListedCard[] {
  const left = [...units]
  const take = (fits: (unit: LeasedDevice) => boolean) => {
    const index = left.findIndex(fits)
    return index < 0 ? undefined : left.splice(index, 1)[0]
  }
  const ofProduct = cards.map(({ specs }) => {
    const product = specs.find(({ check }) => check)
    return take(({ astProductId }) => sameCode(astProductId, product?.id))
  })
  return cards.map((card, index) => {
    const unit = ofProduct[index] ?? take(({ astId }) => sameCode(astId, card.astId))
    return unit ? { ...card, nuiqueCode: unit.nuiqueCode, astSubId: unit.astSubId } : card
  })
}

/** The cards of what is renewed; undefined when the customer never had any of it. */
export function renewedCards(
  type: Code,
  { buy = [], lease = [], leaseTreeList = [] }: Partial<ConfigurationProposal>,
): Record<Half, ListedCard[]> | undefined {
  const halves = renewedHalves(type)
  const had = { buy, lease }
  if (!halves.some((half) => had[half].length)) return undefined
  const products = leaseTreeList.map(listChecked)
  const leased = sameCode(type, RENEWED_LEASE) ? pairUnits(products, lease) : products
  return {
    buy: halves.includes('buy') ? buy.map(listChecked) : [],
    lease: halves.includes('lease') ? leased : [],
  }
}
