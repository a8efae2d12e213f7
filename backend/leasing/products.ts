/*
 * Holds the catalogue of what can be bought and leased, and finds categories and products by id.
 * Products, offers and cards are all derived from `categories`, so a change there reaches each of
 * them. Product ids come from positions in that list, and orders refer to products by these ids.
 * New models and specifications therefore belong at the end of their lists; one put in between
 * would shift the ids after it.
 */
import type { ProductCard, ProductNode } from '../../src/records/leasing/productCard.ts'

/** Bought once, bought again and again, or leased. */
type Trade = 'once' | 'steady' | 'lease'

export interface Product {
  astProductId: string
  astId: string
  astName: string
  brand: string
  model: string
  spec: string
  price: number
  unit: string
}

interface Category {
  astId: string
  astName: string
  trade: Trade
  /**
   * For a lease this is the price of one day; `priceOf` takes 30 of them, so a bed at 12 costs
   * 360.
   */
  price: number
  unit: string
  /** Brand, model, specifications. */
  models: [brand: string, model: string, specs: string][]
}

const category = (
  astId: string,
  astName: string,
  trade: Trade,
  price: number,
  unit: string,
  models: Category['models'],
): Category => ({ astId, astName, trade, price, unit, models })

/** What can be bought and leased. */
export const categories = [
  category('101', '成人纸尿裤', 'steady', 65, '包', [
    ['禾悦', 'H1 日用', 'M码 L码 XL码'],
    ['禾悦', 'H2 夜用', 'L码 XL码'],
    ['朴宁', 'P10', 'M码 L码'],
  ]),
  category('102', '护理垫', 'steady', 42, '包', [
    ['禾悦', 'D60', '60×60cm 60×90cm'],
    ['朴宁', 'D90', '80×90cm'],
  ]),
  category('103', '坐便椅', 'once', 380, '台', [
    ['安澜', 'Z3', '折叠款 加宽款'],
    ['朴宁', 'Z8', '带轮款'],
  ]),
  category('104', '助行器', 'once', 260, '个', [
    ['安澜', 'W2', '四脚 两轮'],
    ['安澜', 'W5', '带坐垫'],
  ]),
  category('105', '洗浴椅', 'once', 210, '把', [['朴宁', 'X1', '有靠背 无靠背']]),
  category('106', '防滑垫', 'once', 55, '张', []),
  category('201', '护理床', 'lease', 12, '张', [
    ['安澜', 'B200', '手动两摇 电动三功能'],
    ['禾悦', 'B6', '电动五功能'],
  ]),
  category('202', '轮椅', 'lease', 4, '台', [
    ['安澜', 'R10', '座宽45cm 座宽50cm'],
    ['朴宁', 'R22', '可平躺'],
  ]),
  category('203', '防压疮气垫', 'lease', 3, '张', [['禾悦', 'Q3', '波动型 条形']]),
  category('204', '移位机', 'lease', 9, '台', [['安澜', 'Y5', '电动']]),
]

/**
 * An unknown id counts as not leased.
 */
export const isLeased = (astId: string) =>
  categories.some((one) => one.astId === astId && one.trade === 'lease')
export const categoryOf = (astId: unknown) => categories.find((one) => one.astId === String(astId))

/** A category's products; their ids begin with its own. */
const productsOf = ({ astId, astName, price, unit, models }: Category): Product[] =>
  models.flatMap(([brand, model, specs], at) =>
    specs.split(' ').map((spec, index) => ({
      astProductId: `${astId}${at + 1}${index + 1}`,
      astId,
      astName,
      brand,
      model,
      spec,
      price,
      unit,
    })),
  )

/**
 * Positions count from 1: in category 101 the second model's second specification is 10122. A
 * category without models adds nothing.
 */
export const products = categories.flatMap(productsOf)
/**
 * Takes ids as text or number. Several callers use the result without a check, so the ids they
 * hold must stay in the catalogue.
 */
export const product = (astProductId: unknown) =>
  products.find((one) => one.astProductId === String(astProductId))

/**
 * Goods bought once and those bought steadily share type '1'; only leases are '2'.
 */
const named = ({ astId, astName, trade }: Category) => ({
  astId,
  astName,
  astType: trade === 'lease' ? '2' : '1',
})

/** The categories that lists offer: the one half to buy, the other to lease. */
export const deviceOffer = () => ({
  buy: categories.filter(({ trade }) => trade !== 'lease').map(named),
  lease: categories.filter(({ trade }) => trade === 'lease').map(named),
})

/** A category's card, with a product chosen on it or with nothing chosen yet. Some categories have no products. */
export function productCard(astId: unknown, chosenId?: string): ProductCard | undefined {
  const found = categoryOf(astId)
  // An unknown category gives no card either.
  if (!found?.models.length) return undefined
  const { astName, price, unit, models } = found
  // Without a chosen id this finds no product, and nothing on the card is checked.
  const chosen = product(chosenId)
  // A brand with several models appears once, at the place of its first. Category 101 has three
  // models but two brands, `101b1` and `101b2`.
  const brandNames = [...new Set(models.map(([brand]) => brand))]
  const brandId = (brand: string) => `${found.astId}b${brandNames.indexOf(brand) + 1}`
  // Found by name, so the names of models must differ within a category; otherwise two nodes would
  // share an id.
  const modelId = (model: string) => `${found.astId}m${models.findIndex((one) => one[1] === model) + 1}`
  const node = (id: string, label: string, check: boolean, parentId?: string): ProductNode => ({
    id,
    label,
    check,
    parentId,
  })
  // The three lists form a tree through `parentId`: a specification points to its model, a model
  // to its brand. With 10122 chosen on the card of 101, that specification, the model `101m2` and
  // the brand `101b1` are checked together.
  return {
    astId: found.astId,
    astName,
    price,
    unit,
    brands: brandNames.map((brand) => node(brandId(brand), brand, brand === chosen?.brand)),
    models: models.map(([brand, model]) =>
      node(modelId(model), model, model === chosen?.model, brandId(brand)),
    ),
    specs: productsOf(found).map(({ astProductId, spec, model }) => ({
      ...node(astProductId, spec, astProductId === chosenId, modelId(model)),
      buyId: astProductId,
    })),
  }
}
