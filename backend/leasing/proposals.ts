/*
 * Puts together what devices a customer can be offered and answers two routes with it. `proposal`
 * takes the first executed order of kind '1' and of kind '2', turns their products and the
 * customer's leased units into catalogue cards, and narrows the general offer to the settled
 * categories. The service type changes `buy` and `leaseTreeList` alone; the other fields are the
 * same for every type.
 */
import type { ConfigurationProposal, ProductCard } from '../../src/records/leasing/productCard.ts'
import { ok, type Area } from '../core.ts'
import type { Book } from './events.ts'
import { settledCategories } from './customerViews.ts'
import { unitDetail } from './deviceViews.ts'
import { leasingHandlers } from './handlers.ts'
import { deviceOffer, isLeased, product, productCard } from './products.ts'
import type { Customer } from './tables.ts'
import { executedOrders } from './visits.ts'

/**
 * What a service type offers a customer: devices that were advised (1), units that are leased on (2), purchases that are
 * repeated (3), or both (4).
 */
export function proposal(
  book: Book,
  { info, followUps }: Customer,
  serviceType: unknown,
): ConfigurationProposal {
  const { custId } = info
  const [adaptation] = executedOrders(book, custId, '1')
  const [configuration] = executedOrders(book, custId, '2')
  // Gives a list of one or none, so that `flatMap` drops a product without a card instead of
  // leaving a hole.
  const card = (astId: string, chosen?: string): ProductCard[] => {
    const found = productCard(astId, chosen)
    return found ? [found] : []
  }
  const advised = adaptation?.advice.filter(({ choose }) => !choose) ?? []
  // A service type sent as the number 1 counts like '1'. Anything else, a missing type included,
  // takes the earlier purchases and leased units.
  const isFirst = String(serviceType) === '1'
  const advisedCards = (lease: boolean) =>
    advised
      .filter(({ astId }) => isLeased(astId) === lease)
      .flatMap(({ astId, msg }) => card(astId).map((one) => ({ ...one, msg })))
  const bought = (configuration?.lines ?? [])
    .filter(({ astType }) => astType === 1)
    .flatMap(({ astProductId, num }) =>
      card(product(astProductId)!.astId, astProductId).map((one) => ({ ...one, number: num })),
    )
  const units = book.leasedTo(custId)
  const leased = units.flatMap(({ astProductId }) => card(product(astProductId)!.astId, astProductId))
  const { buy: buyList, lease: leaseList } = deviceOffer()
  const settled = settledCategories(book, custId)
  // When `settledCategories` gives nothing, everything stays on offer.
  const isOffered = ({ astId }: { astId: string }) => settled?.has(astId) ?? true
  return {
    buy: isFirst ? advisedCards(false) : bought,
    lease: units.map((unit) => unitDetail(unit) as ConfigurationProposal['lease'][number]),
    leaseTreeList: isFirst ? advisedCards(true) : leased,
    buyList: buyList.filter(isOffered),
    leaseList: leaseList.filter(isOffered),
    followUpMark: followUps.at(-1)?.followUpMark,
    followUpId: followUps.at(-1)?.followUpId,
  }
}

export const proposals: Area = (world) => {
  const { book, showCustomer } = leasingHandlers(world)
  const serviceTypeOf = (body: unknown) => (body as { serviceType?: string }).serviceType
  return {
    'POST /assistive/allo/listProductByAdapt': showCustomer((customer, { body }) =>
      proposal(book, customer, serviceTypeOf(body)),
    ),
    /** Sale requests take products on both sides. */
    'POST /assistive/saleOrder/listProductByAdapt': ({ body }) => {
      const customer = book.customer((body as { custId?: string }).custId)
      if (!customer) return ok({ buy: [], lease: [] })
      // The cards are in `leaseTreeList`; the proposal's own `lease` holds details of single
      // units, so it is left out here.
      const { buy, leaseTreeList: lease } = proposal(book, customer, serviceTypeOf(body))
      return ok({ buy, lease })
    },
  }
}
