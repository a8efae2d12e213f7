import { sameCode, type Id } from '@/records/codes'
import type { BoughtDevice } from '@/records/leasing/leaseDevice'
import { chosenSpec, quantityFault, type ListedCard } from '@/records/leasing/productCard'

/** A bought device; `number` is how many of it come back, once the return is open. */
export interface Returned extends BoughtDevice {
  index: number
  open: boolean
  number: string
}

/** What the customer gets for a bought device. */
export interface Exchange extends ListedCard {
  /** The device that comes back. */
  astProductId: Id
  index: number
}

export interface ReplacementLine {
  astProductId: Id
  num: string
  /** 2 returned, 3 handed out for it. */
  replaceType: 2 | 3
}

export const nameOf = ({ index, astName }: { index: number; astName: string }) => `${index}—${astName}`

export const replacementLines = (bought: Returned[], exchanges: Exchange[]): ReplacementLine[] => [
  ...bought
    .filter(({ open }) => open)
    .map(({ astProductId, number }) => ({ astProductId, num: number, replaceType: 2 as const })),
  ...exchanges.map((card) => ({
    astProductId: chosenSpec(card)?.id ?? '',
    num: String(card.number ?? ''),
    replaceType: 3 as const,
  })),
]

/** Why these devices cannot be exchanged. */
export function replacementFault(bought: Returned[], exchanges: Exchange[]): string | undefined {
  const lines = replacementLines(bought, exchanges)
  const faultOf = (type: 2 | 3, of: string) => {
    const quantities = lines.filter(({ replaceType }) => replaceType === type).map(({ num }) => num)
    return quantityFault(quantities, { of, empty: `${of}数量不能为空` })
  }
  const unchosen = exchanges.find((card) => !chosenSpec(card))
  const same = exchanges.findIndex((card) => sameCode(chosenSpec(card)?.id, card.astProductId))
  return (
    faultOf(2, '退货') ??
    (unchosen && `${nameOf(unchosen)}还没有选择规格`) ??
    faultOf(3, '换货') ??
    (lines.length ? undefined : '无数据，不能提交') ??
    (same < 0 ? undefined : `第${same + 1}个卡片更换辅具与之前配送辅具相同，请核实后操作！`)
  )
}
