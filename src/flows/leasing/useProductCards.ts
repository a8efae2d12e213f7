import { computed, reactive, shallowRef } from 'vue'
import { accepted } from '@/flows/accepted'
import { masked, notice } from '@/platform/feedback'
import { sameCode } from '@/records/codes'
import {
  listFirst,
  purchaseLack,
  type DeviceCategory,
  type ListedCard,
  type ProductCard,
} from '@/records/leasing/productCard'
import type { ApiResult } from '@/utils/request'

/** One category can stand on several cards: each has a key of its own. */
export type KeyedCard = ListedCard & { key: number }

let lastKey = 0

/**
 * The product cards of a form, to buy or to lease. `set` shows what the back end proposes, `add` takes a category from the
 * list above them.
 *
 *   const buy = useProductCards({ load: api.configTable.addCard })
 *   buy.set(answer.data.buy.map(listChecked))
 *   <ProductSection title="购买类" :products="buy" :categories="offer.buy" quantity="edit" />
 */
export function useProductCards({
  load,
  once,
  lackOf = purchaseLack,
}: {
  load: (astId: ProductCard['astId']) => Promise<ApiResult<ProductCard[]>>
  /** Takes each category once. */
  once?: boolean
  /** What a card lacks to be sent; a purchase needs a specification and a quantity. */
  lackOf?: (card: ListedCard) => string | undefined
}) {
  const cards = shallowRef<KeyedCard[]>([])
  const asSet = shallowRef(cards.value)
  const keyed = (card: ListedCard): KeyedCard => ({ ...card, key: ++lastKey })

  async function add({ astId }: DeviceCategory) {
    if (once && cards.value.some((card) => sameCode(card.astId, astId))) return void notice('请勿重复添加')
    const answer = await masked('加载中', () => accepted(() => load(astId)))
    if (!answer) return
    const card = answer.data?.[0]
    if (card) cards.value = [keyed(listFirst(card)), ...cards.value]
    else void notice('该辅具类别下无产品')
  }

  return reactive({
    cards,
    /** Something has been added, chosen or taken away since the last `set`. */
    changed: computed(() => cards.value !== asSet.value),
    lackOf,
    /** The names of the cards that lack something, for `<FormFoot>`. */
    missing: computed(() => cards.value.filter(lackOf).map(({ astName }) => astName)),
    add,
    set: (list: ListedCard[]) => (asSet.value = cards.value = list.map(keyed)),
    change: (card: KeyedCard) =>
      (cards.value = cards.value.map((one) => (one.key === card.key ? card : one))),
    remove: (card: KeyedCard) => (cards.value = cards.value.filter((one) => one.key !== card.key)),
  })
}
export type ProductCards = ReturnType<typeof useProductCards>
