/*
 * Keeps the sample work orders for materials that drivers carry between the central warehouse and
 * the stores, and answers the requests about them. An order goes from waiting to under way to
 * finished, and `move` is the one step that takes it further. Deliveries stay single, while
 * returns picked up together are folded into one record when lists and counts are made; the stored
 * orders themselves stay separate. The handlers and the count for the driver's menu get the orders
 * in the same way, through `world.use`.
 */
import type { MaterialWorkOrder } from '../../src/records/leasing/materialWorkOrder.ts'
import { keepsakes } from '../care/samplePictures.ts'
import { at, earlierToday, fail, newestFirst, ok, timeText, type Area, type World } from '../core.ts'
import { fileStore } from '../files.ts'
import { outboundSheet } from './outboundSheet.ts'
import { CENTRAL, warehouse } from './places.ts'

type Order = MaterialWorkOrder & { workOrderId: string; type: string; status: string }

/**
 * Statuses and types share some codes: '30' is under way as a status but a delivery as a type, and
 * '20' is waiting or a return. Compare each only with the constants of its own kind.
 */
const [WAITING, UNDER_WAY, FINISHED] = ['20', '30', '40']
const [DELIVERY, RETURN] = ['30', '20']

const PRODUCTS = [
  { productName: '成人护理垫', batchNo: 'P2611', model: '60×90cm', capacityStr: '20包' },
  { productName: '一次性手套', batchNo: 'S2608', model: 'M号', capacityStr: '10盒' },
  { productName: '湿巾', batchNo: 'W2612', model: '80抽', capacityStr: '36包' },
  { productName: '消毒液', batchNo: 'X2610', model: '500ml', capacityStr: '24瓶' },
]

/** The store, what is carried, and how far it is. */
const samples: [type: string, status: string, storeId: string, products: number[]][] = [
  [DELIVERY, WAITING, '601', [0, 1, 2]],
  [DELIVERY, WAITING, '602', [3]],
  [DELIVERY, UNDER_WAY, '603', [0, 3]],
  [DELIVERY, FINISHED, '601', [1, 2]],
  [RETURN, WAITING, '601', [0]],
  [RETURN, WAITING, '601', [2]],
  [RETURN, WAITING, '603', [1]],
  [RETURN, UNDER_WAY, '602', [3]],
  [RETURN, FINISHED, '603', [2, 3]],
]

/** What drivers carry beside devices: materials for the stores, and what the stores send back. */
const materialOrders = (world: World) => {
  const store = world.use(fileStore)
  // The ids in the samples must exist among the warehouses, because their addresses and contacts
  // are read without a check.
  const end = (id: string) => warehouse(id)!
  return samples.map(([type, status, storeId, products], index): Order => {
    const [central, shop] = [end(CENTRAL), end(storeId)]
    // The padded index keeps the ids equally long and distinct. Index 3 ends in 1003, which makes
    // the related order TH001003.
    const workOrderId = `66000000000000010${String(index).padStart(2, '0')}`
    const order: Order = {
      workOrderId,
      type,
      status,
      warehouseId: CENTRAL,
      warehouseName: '中心物资库',
      warehouseAddress: central.address,
      warehouseLeader: central.contact,
      warehousePhone: central.phone,
      storeId,
      storeName: shop.warehouseName.replace(/配送点/, '门店'),
      storeAddress: shop.address,
      storeLeader: shop.contact,
      storePhone: shop.phone,
      createTime: at(-1, '09:10:00'),
      boundTime: at(0, '17:00:00'),
      relationOrder: `TH${workOrderId.slice(-6)}`,
      saleOrderIdList: type === RETURN ? [`TH${workOrderId.slice(-6)}`] : [],
      attachmentId: `${workOrderId}1`,
      products: products.map((at) => PRODUCTS[at]!),
    }
    // A waiting order has no `pickTime`, and `inBatches` relies on that to keep waiting returns
    // apart.
    if (status !== WAITING) order.pickTime = earlierToday(120)
    if (status === FINISHED)
      Object.assign(order, { completeTime: earlierToday(60), sign: world.use(keepsakes).sign })
    // The photo goes under the same id as `attachmentId`. The last digit keeps an order's files
    // apart: 1 for the photo, 2 for the signature, 3 for the outbound sheet.
    if (status === FINISHED || (status === UNDER_WAY && type === RETURN))
      store.add(`${workOrderId}1`, 'photo.svg', world.use(paperPhoto))
    return order
  })
}

/** One record for several returns. */
const together = (batch: Order[]) => ({
  ...batch[0]!,
  workOrderIdList: batch.map(({ workOrderId }) => workOrderId),
  saleOrderIdList: batch.flatMap(({ saleOrderIdList }) => saleOrderIdList ?? []),
  products: batch.flatMap(({ products }) => products),
})

/** Returns that were picked up together are one order from then on, on the lists and in their figures. */
function inBatches(orders: Order[]) {
  const batches = new Map<string, Order[]>()
  for (const order of orders) {
    const { type, storeId, pickTime, workOrderId } = order
    // Only returns of one store with the same pick-up time share a key. The two waiting returns of
    // store 601 are two entries at first, and become one when both carry the same `pickTime`.
    const key = type === RETURN && pickTime ? `${storeId}${pickTime}` : workOrderId
    batches.set(key, [...(batches.get(key) ?? []), order])
  }
  // A Map keeps the order of insertion, so a batch stands where its first order stood. It also
  // takes its status, times and signature from that first order.
  return [...batches.values()].map(together)
}

/**
 * What is not finished yet, counted in batches. The untouched samples give 7: three deliveries and
 * four returns.
 */
export const openMaterials = (world: World) =>
  inBatches(world.use(materialOrders).filter(({ status }) => status !== FINISHED))

/** A sheet of paper, photographed. */
export const paperPhoto = () =>
  new Uint8Array(
    Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 400"><rect width="300" height="400" fill="#dfe7ee"/>
<rect x="40" y="40" width="220" height="320" fill="#fff"/><path d="M70 90h160M70 130h160M70 170h110" stroke="#566373" stroke-width="6"/></svg>`),
  )

interface Filter {
  type?: string
  status?: string
  storeName?: string
  startTime?: string
  endTime?: string
}
interface Step {
  workOrderId?: string
  workOrderIdList?: string[]
  sign?: string
}

export const materials: Area = (world) => {
  const orders = world.use(materialOrders)
  const store = world.use(fileStore)

  // Type and status have to be given, since a missing one equals no order's. A missing store name
  // fits every store. Times are compared as text, which needs one format on both sides; a range
  // also needs its end, and it leaves out orders without a `completeTime`.
  const matches =
    ({ type, status, storeName = '', startTime, endTime }: Filter) =>
    (order: Order) =>
      order.type === type &&
      order.status === status &&
      order.storeName.includes(storeName) &&
      (!startTime || (order.completeTime! >= startTime && order.completeTime! <= endTime!))
  // `filter` returns a new array, so sorting it does not disturb the shared orders.
  const listed = (filter: Filter) =>
    orders.filter(matches(filter)).sort(newestFirst(({ completeTime }) => completeTime))
  // A list of ids wins over the single id, which is used only when no list comes. Ids that fit no
  // order are passed over, and the result follows the order of the store, not of the list.
  const named = ({ workOrderId, workOrderIdList = [workOrderId!] }: Step) =>
    orders.filter((order) => workOrderIdList.includes(order.workOrderId))

  /** Every order of a batch moves, or none. */
  const move =
    (from: string, to: string, time: 'pickTime' | 'completeTime', late: string, { unsigned = false } = {}) =>
    (call: { body: never }) => {
      const body = call.body as Step
      const batch = named(body)
      if (!batch.length) return fail('订单不存在')
      // All checks come before the first change. If one of three returns is already under way, the
      // call fails and the other two stay waiting. The same test turns away a second submission,
      // because the first one has moved the status on.
      if (batch.some(({ status }) => status !== from)) return fail(late)
      if (!unsigned && !body.sign) return fail('签名不能为空！')
      // The signature is stored once, under the first order's id, and then noted on every order of
      // the batch. Where none is needed and none comes, the orders keep what they had in `sign`.
      const sign = body.sign && store.addDataUrl(`${batch[0]!.workOrderId}2`, 'sign', body.sign)
      for (const order of batch)
        Object.assign(order, { status: to, [time]: timeText(), ...(sign && { sign }) })
      return ok()
    }
  const TAKEN = '该订单已取货，请勿重复提交'
  // Deliveries and returns finish by the same step, so both routes share this handler; both need a
  // signature.
  const complete = move(UNDER_WAY, FINISHED, 'completeTime', '该订单未取货或已送达')

  // Without a time range, so waiting orders count too. Batching changes only the figures for
  // returns.
  const count = (type: string, status: string) => inBatches(orders.filter(matches({ type, status }))).length

  return {
    'POST /material/materialWorkOrder/diverOrder': ({ body }) => ok(listed(body)),
    'POST /material/materialWorkOrder/diverReturnOrder': ({ body }) => ok(inBatches(listed(body))),
    'POST /material/materialWorkOrder/diverOrderCount': () =>
      ok({
        sendPendingPickupCount: count(DELIVERY, WAITING),
        sendInDeliveryCount: count(DELIVERY, UNDER_WAY),
        returnPendingPickupCount: count(RETURN, WAITING),
        returnInDeliveryCount: count(RETURN, UNDER_WAY),
      }),
    'GET /material/materialWorkOrder/detailById/:workOrderId': ({ params }) => {
      // A path names a single order, so a return that belongs to a batch is shown here alone;
      // `detailDiverReturnOrder` joins the batch.
      const [order] = named(params)
      return order ? ok(order) : fail('订单不存在')
    },
    'POST /material/materialWorkOrder/detailDiverReturnOrder': ({ body }) => {
      const batch = named(body)
      return batch.length ? ok(together(batch)) : fail('订单不存在')
    },
    'POST /material/materialWorkOrder/outBoundDownload': ({ body }) => {
      const [order] = named(body)
      if (!order) return fail('订单不存在')
      const sheet = outboundSheet({
        number: order.workOrderId,
        from: order.warehouseName,
        to: order.storeName,
        time: order.createTime,
        lines: order.products.map((line) => [line.productName, line.batchNo, line.model, line.capacityStr]),
      })
      // The address of the sheet travels in `msg`, beside a null result.
      return ok(null, { msg: store.add(`${order.workOrderId}3`, '出库单.pdf', sheet).url })
    },
    'POST /material/materialWorkOrder/pickOrder': move(WAITING, UNDER_WAY, 'pickTime', TAKEN, {
      unsigned: true,
    }),
    'POST /material/materialWorkOrder/pickReturnOrder': move(WAITING, UNDER_WAY, 'pickTime', TAKEN),
    'POST /material/materialWorkOrder/completeDelivery': complete,
    'POST /material/materialWorkOrder/completeReturnOrder': complete,
  }
}
