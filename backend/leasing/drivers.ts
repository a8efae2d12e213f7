/*
 * Serves the drivers' pages: lists and counts of deliveries, returns and recyclings, their
 * details, the steps of picking up and handing over, and the outbound sheet. The three kinds share
 * one list of deliveries in the book and the same handlers, told apart by `kind`. A step goes to
 * the book first, and its signature is filed only if the book does not refuse. Status 0 or 1 means
 * waiting for pickup, 2 on the way and 3 arrived.
 */
import { newestFirst, ok, type Area, type World } from '../core.ts'
import { keepsakes } from '../care/samplePictures.ts'
import { fileIdOf, fileStore } from '../files.ts'
import { leasingBook } from './book.ts'
import { deliveryDetail, deliveryLines, deliveryOrder } from './deliveryViews.ts'
import { leasingHandlers } from './handlers.ts'
import { paperPhoto } from './materials.ts'
import { outboundSheet } from './outboundSheet.ts'
import type { Delivery, Refusal } from './tables.ts'

interface StageQuery {
  statusList?: number[]
  deliveryPointName?: string
  fromDeliveryPointName?: string
  year?: string | number
  /** From 0. */
  monthType?: string | number
}

interface CentrePickup {
  fromWarehouseId?: string
  pickupSignUrl?: string
  pickupSignBase64?: string
  deliveryOrderDetailDtoList?: { assistiveLeaseId: string }[]
}

/** Sample orders that are on their way have a photo, and those that have arrived a signature. */
function addProofs(world: World) {
  const store = world.use(fileStore)
  // The sample signature must already be in the store under the id taken from `keepsakes`; its
  // bytes are reused for each delivery that has arrived.
  const signature = store.get(fileIdOf(world.use(keepsakes).sign))!.bytes
  const picture = world.use(paperPhoto)
  const book = world.use(leasingBook)
  for (const delivery of book.deliveries.filter(({ status }) => status >= 2)) {
    // The view supplies the ids under which the pages look for the proofs, so the files are stored
    // under exactly those.
    const order = deliveryOrder(world, book, delivery)
    store.add(String(order.pickupPicture), 'photo.svg', picture)
    // A delivery with status 2 gets only the pickup photo. One with status 3 also gets the
    // delivery photo and the signature.
    if (delivery.status < 3) continue
    store.add(String(order.deliveryPicture), 'photo.svg', picture)
    store.add(String(order.deliverySignUrl), 'sign.svg', signature)
  }
}

/**
 * What drivers carry.
 * Of the book: `pickUp`, `deliver`, `pickUpAtCentre`. Details are `deliveryDetail`, those of returns `deliveryOrder` and
 * `deliveryLines` side by side. The office reviews and the warehouse packs what was asked for when the driver looks.
 */
export const drivers: Area = (world) => {
  const { book, does, onDelivery, showDelivery } = leasingHandlers(world)
  const files = world.use(fileStore)
  world.use(addProofs)

  /** A step of a delivery, with the signature that came for it. */
  const signed = (step: (delivery: Delivery) => Refusal) =>
    onDelivery<{ signBizId?: string; signBase64?: string }>((delivery, { signBizId, signBase64 }) => {
      // Checked before the step, because the step changes the delivery and the stock and is not
      // undone here.
      if (!signBizId || !signBase64) return '签名不能为空！'
      const refusal = step(delivery)
      // A refused step, such as a second pickup, leaves no signature behind.
      if (!refusal) files.addDataUrl(signBizId, 'sign', signBase64)
      return refusal
    })
  // Serves returns and recyclings. The pickup of a delivery is wired to `book.pickUp` directly and
  // asks for no signature.
  const pickUp = signed(book.pickUp)
  const deliver = signed(book.deliver)
  const detail = showDelivery((delivery) => deliveryDetail(world, book, delivery))

  // Used for numbers and for yes-or-no marks: two deliveries with status 1 and one with status 2
  // give `deliveryNum` 3, with both delivery marks true.
  const count = (kind: Delivery['kind'], ...statuses: number[]) =>
    book.deliveries.filter((one) => one.kind === kind && statuses.includes(one.status)).length

  // Months count from 0, so year 2024 with `monthType` 0 is compared as "2024-01". Without a year
  // every time passes; with one, a missing time does not.
  const isOfMonth = (time: string | undefined, { year, monthType }: StageQuery) =>
    !year || time?.slice(0, 7) === `${year}-${String(Number(monthType) + 1).padStart(2, '0')}`

  const list = (kind: Delivery['kind']) => (call: { body: never }) => {
    const query = call.body as StageQuery
    // The first name that is not empty counts. With neither, `place` is the empty text, which is
    // contained in every name, so nothing is filtered out.
    const place = query.deliveryPointName || query.fromDeliveryPointName || ''
    // Both steps come before the list is read, the review first, so that what they settle can
    // appear in this very answer.
    book.officeReviews()
    book.warehousePacks()
    // A missing `statusList` gives an empty list. The month limits only what has arrived; open
    // deliveries are shown whatever month is chosen. Sorting works on the filtered copy and leaves
    // the book's own order alone. The place is compared last because the names exist only in the
    // finished view, and either end may match.
    return ok(
      book.deliveries
        .filter((delivery) => delivery.kind === kind && query.statusList?.includes(delivery.status))
        .filter(({ status, actualDeliveryTime }) => status < 3 || isOfMonth(actualDeliveryTime, query))
        .sort(newestFirst(({ actualDeliveryTime }) => actualDeliveryTime))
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
    'POST /assistive/deliveryWorkOrder/getDeliveryWorkOrderNum': () =>
      ok({
        deliveryNum: count('delivery', 0, 1, 2),
        returnGoodsNum: count('return', 0, 1, 2),
        recoveryNum: count('recycling', 0, 1, 2),
        deliveryAwaitingPickup: count('delivery', 0, 1) > 0,
        deliveryInProgress: count('delivery', 2) > 0,
        returnGoodsAwaitingPickup: count('return', 0, 1) > 0,
        returnGoodsInProgress: count('return', 2) > 0,
        recoveryAwaitingPickup: count('recycling', 0, 1) > 0,
        recoveryInProgress: count('recycling', 2) > 0,
      }),

    'POST /assistive/deliveryWorkOrder/getDeliveryDetail': detail,
    'POST /assistive/deliveryWorkOrder/getRecoveryDetail': detail,
    'POST /assistive/deliveryWorkOrder/getReturnGoodsDetail': showDelivery((delivery) => ({
      ...deliveryOrder(world, book, delivery),
      ...deliveryLines(book, delivery),
    })),

    'POST /assistive/deliveryWorkOrder/deliveryPickup': onDelivery(book.pickUp),
    'POST /assistive/deliveryWorkOrder/returnGoodsPickup': pickUp,
    'POST /assistive/deliveryWorkOrder/recoveryPickup': pickUp,
    'POST /assistive/deliveryWorkOrder/deliveryConfirm': deliver,
    'POST /assistive/deliveryWorkOrder/returnGoodsConfirm': deliver,
    'POST /assistive/deliveryWorkOrder/recoveryDelivery': deliver,

    'POST /assistive/deliveryWorkOrder/getOutboundOrderPdf': showDelivery((delivery) => {
      const order = deliveryOrder(world, book, delivery)
      const {
        deliveryOrderDetailAssistiveBuyDtoList: bought,
        deliveryOrderDetailAssistiveLeaseDtoList: leased,
      } = deliveryLines(book, delivery)
      // The last column depends on the kind of device: a quantity such as "x2" for bought ones,
      // the serial number for leased ones, which are listed unit by unit.
      const sheet = outboundSheet({
        number: order.outboundOrderNum,
        from: order.fromWarehouseName,
        to: order.toWarehouseName,
        time: order.outboundTime,
        lines: [
          ...bought.map((line) => [line.astName, line.brand, line.model, `x${line.showNumber}`]),
          ...leased.map((line) => [line.astName, line.brand, line.model, line.productSerial]),
        ],
      })
      // Part 7 follows the six proof ids of `deliveryOrder`, so the sheet of PS31 is filed under
      // "PS317" and does not mix with the photos and signatures.
      return { url: files.add(`${delivery.deliveryOrderNum}7`, '出库单 1&2.pdf', sheet).url }
    }),

    'POST /assistive/deliveryWorkOrder/generateIdList/:count': ({ params }) =>
      ok(Array.from({ length: Number(params.count) }, () => `${Date.now()}${book.newId()}`)),
    'POST /assistive/deliveryWorkOrder/backToCenter': does<CentrePickup>((body) => {
      // A lease id that finds no unit adds nothing. If none is found, `pickUpAtCentre` refuses the
      // empty list.
      const units = (body.deliveryOrderDetailDtoList ?? []).flatMap(
        ({ assistiveLeaseId }) => book.unitByLease(assistiveLeaseId) ?? [],
      )
      // Must come before `pickUpAtCentre`, which moves the stock and enters a new delivery with
      // status 2.
      if (!body.pickupSignBase64) return '签名不能为空！'
      // Refuses the whole pickup if a single unit is not in state 8 or stands in another
      // warehouse, so no part of the list is moved.
      const refusal = book.pickUpAtCentre(String(body.fromWarehouseId), units)
      if (!refusal) files.addDataUrl(body.pickupSignUrl ?? '', 'sign', body.pickupSignBase64)
      return refusal
    }),
  }
}
