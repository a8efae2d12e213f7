/*
 * Answers lookups that do not depend on a customer or an order: the offer of categories, product
 * cards, a unit by its code, warehouses by kind, and labels. Several paths share one handler, so a
 * change to `offer`, `cards` or `unit` reaches the adaptation, configuration and recycling pages
 * alike.
 */
import { fail, ok, type Area, type Handler } from '../core.ts'
import { places } from '../map.ts'
import { unitDetail } from './deviceViews.ts'
import { leasingHandlers } from './handlers.ts'
import { labelPage, labelPicture } from './labels.ts'
import { warehouses, type Place } from './places.ts'
import { deviceOffer, productCard } from './products.ts'

/** Categories, products, units and warehouses: what every area of the leasing business looks up. */
export const devices: Area = (world) => {
  const { book } = leasingHandlers(world)

  const offer = () => ok(deviceOffer())
  const cards: Handler = ({ params, body }) => {
    // The category comes from the path or, where the path has none, from the body.
    const card = productCard(params.astId ?? (body as { astId?: string }).astId)
    // An unknown category is answered with an empty list, not with a failure.
    return ok(card ? [card] : [])
  }
  const unit: Handler = ({ params }) => {
    const found = book.unit(params.nuiqueCode)
    // Unlike a missing card, an unknown code is a failure.
    return found ? ok(unitDetail(found)) : fail('没有找到该辅具，请检查二维码')
  }
  // Several kinds can be asked for at once: 'central' and 'point' give both in the order of
  // `warehouses`.
  const list = (...kinds: Place['kind'][]) =>
    warehouses
      .filter(({ kind }) => kinds.includes(kind))
      .map(({ warehouseId, warehouseName, spot }) => ({
        warehouseId,
        warehouseName,
        warehouseLnglat: world.use(places).textOf(spot),
      }))

  return {
    'GET /assistive/adapt/getAstList/:zoneId': offer,
    'GET /assistive/allo/getAstList/:zoneId': offer,
    'GET /assistive/allo/getAstList': offer,
    'GET /assistive/adapt/getAstProductList/:astId': cards,
    'GET /assistive/allo/getAstProductList/:astId': cards,
    'POST /assistive/allo/getAstProductList': cards,

    'GET /assistive/adapt/getAstDetail/:nuiqueCode': unit,
    'GET /assistive/allo/getAstDetail/:nuiqueCode': unit,
    'GET /assistive/recycle/getAstDetail/:nuiqueCode': unit,

    'GET /assistive/allo/listWarehouse': () => ok(list('central', 'point')),
    'GET /assistive/warehouse/getSimpleListByUserId': () => ok(list('point')),
    'GET /assistive/allo/listWarehouseDis': () => ok(list('centre')),

    /** Labels to hold before the phone's camera. */
    'GET /assistive/labels': labelPage(book),
    'GET /assistive/label/:nuiqueCode': labelPicture,
  }
}
