import type { LeaseDevice } from '@/records/leasing/leaseDevice'
import { chosenSpec, type ListedCard } from '@/records/leasing/productCard'
import type { StockLine } from '@/records/leasing/stockLine'

/** A line before it is known where the movement takes place. */
export type UnplacedLine = Omit<StockLine, 'warehouseId' | 'signInAddr' | 'signInLnglat'>

/**
 * The lines of a stock movement at a delivery point: bought items, then leased units. A return names no purchase and no
 * lease asset.
 */
export function stockLines(cards: ListedCard[], units: LeaseDevice[], isReturn: boolean): UnplacedLine[] {
  return [
    ...cards.map((card): UnplacedLine => {
      const spec = chosenSpec(card)
      const astSubId = isReturn ? null : spec?.buyId
      return { astProductId: spec?.id, astSubId, operateNum: card.number, astType: 1 }
    }),
    ...units.map((unit): UnplacedLine => {
      // the answer for a scanned unit names its lease asset otherwise than lists do
      const astSubId = isReturn ? null : unit.assistiveLeaseId || unit.astSubId
      const { astProductId, nuiqueCode } = unit
      return { astType: 2, astProductId, operateNum: 1, nuiqueCode, astSubId }
    }),
  ]
}
