import { sameCode, type Code, type Id } from '@/records/codes'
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

/** A device category, with what can be chosen in it. */
export interface ProductCard {
  astId: Id
  astName: string
  brands: ProductNode[]
  models: ProductNode[]
  /** The id of a specification is the `astProductId` that is sent back. */
  specs: ProductNode[]
  price: number
  unit: string
  /** The quantity: what the back end proposes, or the text that was typed. */
  number?: number | string
  /** A leased unit that is leased on. */
  nuiqueCode?: string
  astSubId?: Id
  /** The first and the last day of a lease. */
  datetimerange?: string[]
}

/** A card on screen: the models of one brand and the specifications of one model. */
export interface ListedCard extends ProductCard {
  modelList: ProductNode[]
  specList: ProductNode[]
}

/** A category's name, as lists offer it. */
export interface DeviceCategory {
  astId: Id
  astName: string
  astType?: Code
}

/** The categories that a zone or warehouse offers. */
export interface DeviceOffer {
  buy: DeviceCategory[]
  lease: DeviceCategory[]
}

/** Devices of an order: cards with their choice made, and units. */
export interface OrderedDevices {
  buy: ProductCard[]
  lease: LeasedDevice[]
}

/** What a service type proposes to a customer: products on both sides. */
export interface CardProposal {
  buy: ProductCard[]
  lease: ProductCard[]
}

/** What a service type proposes for a configuration, beside the categories to add from. */
export interface ConfigurationProposal {
  /** `msg` is the advice of an adaptation. */
  buy: (ProductCard & { msg?: string })[]
  /** The customer's units, and the products that they are. */
  lease: (LeasedDevice & { msg?: string })[]
  leaseTreeList: ProductCard[]
  buyList: DeviceCategory[]
  leaseList: DeviceCategory[]
  followUpMark?: string
  followUpId?: Id
}

const under = (nodes: ProductNode[], parent?: ProductNode) =>
  parent ? nodes.filter((node) => sameCode(node.parentId, parent.id)) : []

const parentOf = (nodes: ProductNode[], child?: ProductNode) =>
  child && nodes.find((node) => sameCode(node.id, child.parentId))

const checked = (nodes: ProductNode[]) => nodes.find((node) => node.check)

/** A category need not have brands, models or specifications. */
export const whole = <Card extends ProductCard>(card: Card) => {
  const { brands = [], models = [], specs = [] } = card as Partial<ProductCard>
  return { ...card, brands, models, specs }
}

/** A newly offered card: the first brand's models and the first of these models' specifications. Checks nothing. */
export function listFirst<Card extends ProductCard>(offered: Card): Card & ListedCard {
  const card = whole(offered)
  const modelList = under(card.models, card.brands[0])
  return { ...card, modelList, specList: under(card.specs, modelList[0]) }
}

/** A card that comes with a choice: the models of its brand and the specifications of its model. */
export function listChecked<Card extends ProductCard>(chosen: Card): Card & ListedCard {
  const card = whole(chosen)
  return {
    ...card,
    modelList: under(card.models, checked(card.brands)),
    specList: under(card.specs, checked(card.models)),
  }
}

/** What has been chosen, by its names: category, brand, model and specification. */
export function chosenNames(card: ListedCard): string[] {
  const spec = chosenSpec(card)
  const model = parentOf(card.models, spec)
  return [card.astName, parentOf(card.brands, model)?.label ?? '', model?.label ?? '', spec?.label ?? '']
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

const isIncomplete = (card: ListedCard) => !chosenSpec(card)

function repeatsSpec(cards: ListedCard[]): boolean {
  const ids = cards.map((card) => String(chosenSpec(card)?.id))
  return new Set(ids).size < ids.length
}

/** Why these quantities cannot be; half a pack can. Some screens name a missing one apart. */
export function quantityFault(
  quantities: unknown[],
  { of = '辅具', empty }: { of?: string; empty?: string } = {},
): string | undefined {
  const positive = `${of}数量必须大于0`
  if (quantities.some((quantity) => quantity == null || quantity === '')) return empty ?? positive
  if (!quantities.every((quantity) => Number(quantity) > 0)) return positive
}

/** Why these purchases cannot be submitted. */
export function purchaseFault(cards: ListedCard[], texts: { empty?: string } = {}): string | undefined {
  if (cards.some(isIncomplete)) return '请选择购买类规格'
  const quantities = cards.map(({ number }) => number)
  return quantityFault(quantities, texts) ?? (repeatsSpec(cards) ? '购买类规格不能重复' : undefined)
}

/** What a single card lacks, as its head says it. */
export const leaseLack = (card: ListedCard) => (isIncomplete(card) ? '待选规格' : undefined)
export const purchaseLack = (card: ListedCard) =>
  leaseLack(card) ?? (quantityFault([card.number]) ? (card.number ? '数量有误' : '待填数量') : undefined)

export const leaseFault = (cards: ListedCard[]) => (cards.some(isIncomplete) ? '请选择租赁类规格' : undefined)
