import type { Place } from '@/flows/sign/locate'
import type { Id } from '@/records/codes'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'
import { chosenSpec, type ListedCard } from '@/records/leasing/productCard'
import type { StockLine } from '@/records/leasing/stockLine'

/**
 * The lines of a stock movement at a delivery point: bought items, then leased units. A return names no purchase and no
 * lease asset.
 */
export function stockLines(
  { cards, units }: { cards: ListedCard[]; units: LeaseDevice[] },
  { warehouseId, place, isReturn }: { warehouseId: Id; place: Place; isReturn: boolean },
): StockLine[] {
  const stamp = { warehouseId, signInAddr: place.address, signInLnglat: place.lnglat }
  return [
    ...cards.map((card): StockLine => {
      const spec = chosenSpec(card)
      const astSubId = isReturn ? null : spec?.buyId
      return { astProductId: spec?.id, astSubId, operateNum: card.number, astType: 1, ...stamp }
    }),
    ...units.map((unit): StockLine => {
      // the answer for a scanned unit names its lease asset otherwise than lists do
      const astSubId = isReturn ? null : (unit.assistiveLeaseId ?? unit.astSubId)
      const { astProductId, nuiqueCode } = unit
      return { astType: 2, astProductId, operateNum: 1, nuiqueCode, astSubId, ...stamp }
    }),
  ]
}
