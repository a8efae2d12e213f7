import { ok, type Area } from '../core.ts'
import { deliveryOrder } from './deliveryViews.ts'
import { leasingHandlers } from './handlers.ts'
import type { Delivery } from './tables.ts'

interface StageQuery {
  statusList?: number[]
  deliveryPointName?: string
  fromDeliveryPointName?: string
  year?: string | number
  /** From 0. */
  monthType?: string | number
}

/**
 * What drivers carry.
 * Of the book: `pickUp`, `deliver`, `pickUpAtCentre`. Details are `deliveryDetail`, those of returns `deliveryOrder` and
 * `deliveryLines` side by side. The office reviews and the warehouse packs what was asked for when the driver looks.
 */
export const drivers: Area = (world) => {
  const { book, onDelivery } = leasingHandlers(world)

  const isOfMonth = (time: string | undefined, { year, monthType }: StageQuery) =>
    !year || time?.slice(0, 7) === `${year}-${String(Number(monthType) + 1).padStart(2, '0')}`

  const list = (kind: Delivery['kind']) => (call: { body: never }) => {
    const query = call.body as StageQuery
    const place = query.deliveryPointName || query.fromDeliveryPointName || ''
    book.officeReviews()
    book.warehousePacks()
    return ok(
      book.deliveries
        .filter((delivery) => delivery.kind === kind && query.statusList?.includes(delivery.status))
        .filter(({ status, actualDeliveryTime }) => status < 3 || isOfMonth(actualDeliveryTime, query))
        .map((delivery) => deliveryOrder(world, book, delivery))
        .filter(({ fromWarehouseName, toWarehouseName }) =>
          (fromWarehouseName + toWarehouseName).includes(place),
        ),
    )
  }

  return {
    'POST /assistive/deliveryWorkOrder/getDeliveryList': list('delivery'),
    'POST /assistive/deliveryWorkOrder/getReturnGoodsList': list('return'),
    'POST /assistive/deliveryWorkOrder/getRecoveryCustList': list('recycling'),
    'POST /assistive/deliveryWorkOrder/deliveryPickup': onDelivery((delivery) => book.pickUp(delivery)),
  }
}
