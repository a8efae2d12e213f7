import { sameCode, type Id } from '@/records/codes'
import type { NamedDevice } from './assistiveCustomer'
import type { LeasedDevice } from './leaseDevice'

/** A brand, model or specification. */
export interface ProductNode {
  id: Id
  label: string
  check?: boolean
  /** A model's brand, a specification's model. */
  parentId?: Id
  /** A specification's purchase item. */
  buyId?: Id
}

/** A device category offered for purchase, with what can be chosen in it. */
export interface ProductCard {
  astId: Id
  astName: string
  brands: ProductNode[]
  models: ProductNode[]
  /** The id of a specification is the `astProductId` that is sent back. */
  specs: ProductNode[]
  price: number
  unit: string
  number?: number | string
}

/** A card on screen: the models of one brand and the specifications of one model. */
export interface ListedCard extends ProductCard {
  modelList: ProductNode[]
  specList: ProductNode[]
}

/** The categories that a zone or warehouse offers. */
export interface DeviceOffer {
  buy: NamedDevice[]
  lease: NamedDevice[]
}

/** What is proposed for a customer: cards with their brand and model chosen, and units to lease. */
export interface ProductProposal {
  buy: ProductCard[]
  lease: LeasedDevice[]
}

const under = (nodes: ProductNode[], parent?: ProductNode) =>
  parent ? nodes.filter((node) => sameCode(node.parentId, parent.id)) : []

const parentOf = (nodes: ProductNode[], child?: ProductNode) =>
  child && nodes.find((node) => sameCode(node.id, child.parentId))

const checked = (nodes: ProductNode[]) => nodes.find((node) => node.check)

/** A newly offered card: the first brand's models and the first of these models' specifications. Checks nothing. */
export function listFirst<Card extends ProductCard>(card: Card): Card & ListedCard {
  const modelList = under(card.models, card.brands[0])
  return { ...card, modelList, specList: under(card.specs, modelList[0]) }
}

/** A card that comes with a choice: the models of its brand and the specifications of its model. */
export function listChecked<Card extends ProductCard>(card: Card): Card & ListedCard {
  return {
    ...card,
    modelList: under(card.models, checked(card.brands)),
    specList: under(card.specs, checked(card.models)),
  }
}

function choose<Card extends ProductCard>(
  card: Card,
  brand?: ProductNode,
  model?: ProductNode,
  spec?: ProductNode,
) {
  const only = (nodes: ProductNode[], chosen?: ProductNode) =>
    nodes.map((node) => ({
      ...node,
      check: sameCode(node.id, chosen?.id) && node.parentId === chosen?.parentId,
    }))
  return listChecked({
    ...card,
    brands: only(card.brands, brand),
    models: only(card.models, model),
    specs: only(card.specs, spec),
  })
}

/** A brand brings its first model, and that model's first specification. */
export function chooseBrand<Card extends ProductCard>(card: Card, brand: ProductNode) {
  const model = under(card.models, brand)[0]
  return choose(card, brand, model, under(card.specs, model)[0])
}

/** A model brings its brand and its first specification. */
export function chooseModel<Card extends ProductCard>(card: Card, model: ProductNode) {
  return choose(card, parentOf(card.brands, model), model, under(card.specs, model)[0])
}

/** A specification brings its model and that model's brand. */
export function chooseSpec<Card extends ProductCard>(card: Card, spec: ProductNode) {
  const model = parentOf(card.models, spec)
  return choose(card, parentOf(card.brands, model), model, spec)
}

/** The chosen specification; a card without one is not complete. */
export const chosenSpec = (card: ListedCard) => checked(card.specList)

export function repeatsSpec(cards: ListedCard[]): boolean {
  const ids = cards.map((card) => chosenSpec(card)?.id).filter((id) => id !== undefined)
  return new Set(ids.map(String)).size < ids.length
}

export const hasQuantity = (card: ProductCard) => Number(card.number) > 0
