import { api } from '@/api'
import type { OnlineItem } from '@/api/modules/appConfig'
import { accepted } from '@/flows/accepted'
import { notice } from '@/platform/feedback'
import { sameCode, type Id } from '@/records/codes'
import {
  chooseSpec,
  listFirst,
  whole,
  type ConfigurationProposal,
  type ListedCard,
  type ProductCard,
} from '@/records/leasing/productCard'

const includes = (cards: ProductCard[] = [], { astId }: OnlineItem) =>
  cards.some((card) => sameCode(card.astId, astId))

/** Shows the ordered product alone; a tap on a brand offers the others. A product that is no longer there is chosen anew. */
function choose(offered: ProductCard, { astProductId }: OnlineItem): ListedCard {
  const card = whole(offered)
  const spec = card.specs.find(({ id }) => sameCode(id, astProductId))
  if (!spec) return listFirst(card)
  const { modelList, specList, ...chosen } = chooseSpec(card, spec)
  const isChosen = ({ check }: { check?: boolean }) => check
  return { ...chosen, modelList: modelList.filter(isChosen), specList: specList.filter(isChosen) }
}

/** The cards of what a customer ordered online, as far as it was proposed; undefined when a part of it did not come. */
export async function onlineOrder(
  onlineAppointId: Id,
  { buy, leaseTreeList }: Partial<ConfigurationProposal>,
) {
  const answer = await accepted(() => api.appConfig.selectAppointmentDetailList({ onlineAppointId }))
  if (!answer) return undefined
  const items = answer.data?.onlineCustAppointmentDetailDtoList ?? []

  async function cardsOf(
    proposed: ProductCard[] | undefined,
    fill: (item: OnlineItem) => Partial<ListedCard>,
  ) {
    const wanted = items.filter((item) => includes(proposed, item))
    const categories = await Promise.all(
      wanted.map(({ astId }) => accepted(() => api.configTable.addCard(astId))),
    )
    if (!categories.every(Boolean)) return undefined
    return wanted.flatMap((item, index) => {
      const card = categories[index]!.data?.[0]
      if (!card) notice('该辅具类别下无产品')
      return card ? { ...choose(card, item), ...fill(item) } : []
    })
  }
  const [bought, leased] = await Promise.all([
    cardsOf(buy, ({ num }) => ({ number: num })),
    cardsOf(leaseTreeList, ({ startDate, endDate }) => ({
      datetimerange: startDate && endDate ? [startDate, endDate].map((day) => day.slice(0, 10)) : [],
    })),
  ])
  return bought && leased && { appointTime: answer.data?.appointTime ?? '', buy: bought, lease: leased }
}
