/** What drivers carry, from their lists to the signatures. */
import { vi } from 'vitest'
import type { DeliveryOrder } from '@/records/leasing/deliveryOrder'
import type { MaterialWorkOrder } from '@/records/leasing/materialWorkOrder'
import { openScreens, type Ask } from './phone'

// it draws on a canvas, and reads in a worker
vi.mock('@/components/pdf/openPdf', () => ({ openPdf: async () => ({ ratios: [], close() {} }) }))

/**
 * Spread into each row below, which then adds the lookup for the order it opens.
 */
const driver = { as: 12 }

/** The first device order of a list that is so far. */
const order =
  (list: string, ...statusList: number[]) =>
  async (ask: Ask) => {
    // The statuses are gathered into an array, so `order(deliveries, 0)` sends `statusList: [0]`
    // to `/assistive/deliveryWorkOrder/getDeliveryList`. More than one status can be given.
    const { data } = await ask<{ data: DeliveryOrder[] }>(`/assistive/deliveryWorkOrder/${list}`, {
      statusList,
    })
    // `toWarehouseType` is renamed here, since the query calls it `warehouseType`. An empty list
    // throws at this line, so the sample data needs an order in each status that the rows ask for.
    const { deliveryOrderNum, toWarehouseType: warehouseType } = data[0]!
    // The order number goes out under two names, `deliveryOrderNum` and `id`.
    return { deliveryOrderNum, id: deliveryOrderNum, warehouseType }
  }
/**
 * These three are the last part of the request's path, so they must match the back end's spelling
 * exactly.
 */
const deliveries = 'getDeliveryList'
const returns = 'getReturnGoodsList'
const recyclings = 'getRecoveryCustList'

/**
 * Works like `order`, but with one status as a string and a type beside it. The list defaults to
 * `diverOrder`; two confirmation and detail rows for returns name `diverReturnOrder` instead. Both
 * spellings are part of the path.
 */
const materials =
  (type: string, status: string, list = 'diverOrder') =>
  async (ask: Ask) => {
    // `materials('30', '20')` asks `/material/materialWorkOrder/diverOrder` for type 30 in status
    // 20.
    const { data } = await ask<{ data: MaterialWorkOrder[] }>(`/material/materialWorkOrder/${list}`, {
      type,
      status,
    })
    // An order without `workOrderIdList` gets a list of its own number alone. `workOrderId` has to
    // be taken out first, because the default uses it. The default covers a list that is
    // undefined, not one that is null.
    const { workOrderId, workOrderIdList = [workOrderId] } = data[0]!
    return { workOrderId, workOrderIdList }
  }

// A pickup row and its confirmation row ask for different statuses, such as 0 and 2, because each
// row has a new back end and nothing done in one carries over to the next. The two `showPdf` rows
// start empty, as the mocked `openPdf` draws nothing.
openScreens({
  '/pages/driverManage/index': driver,
  '/pages/driverManage/deliverGoods/deliverPickup': { ...driver, query: order(deliveries, 0) },
  '/pages/driverManage/deliverGoods/deliverConfirmDelivery': { ...driver, query: order(deliveries, 2) },
  '/pages/driverManage/returnGoods/returnPickup': { ...driver, query: order(returns, 0) },
  '/pages/driverManage/returnGoods/returnConfirmDelivery': { ...driver, query: order(returns, 2) },
  '/pages/driverManage/recycleGoods/recyclePickup': { ...driver, query: order(recyclings, 0) },
  '/pages/driverManage/recycleGoods/recycleConfirmDelivery': { ...driver, query: order(recyclings, 2) },
  '/pages/driverManage/recycleGoods/disinfectionPickup': { ...driver, startsEmpty: true },
  '/pages/driverManage/components/driverDetail': {
    ...driver,
    // `order(deliveries, 3)` returns the lookup, which is run here with `ask` so that `type` can
    // be added to its result.
    query: async (ask) => ({ ...(await order(deliveries, 3)(ask)), type: 1 }),
  },
  '/pages/driverManage/components/showPdf': { ...driver, query: order(deliveries, 2), startsEmpty: true },
  '/pages/driverManage/materialsComponents/showPdf': {
    ...driver,
    query: materials('30', '30'),
    startsEmpty: true,
  },
  '/pages/driverManage/materialsdeliverGoods/deliverPickup': { ...driver, query: materials('30', '20') },
  '/pages/driverManage/materialsdeliverGoods/deliverConfirmDelivery': {
    ...driver,
    query: materials('30', '30'),
  },
  '/pages/driverManage/materialsreturnGoods/returnPickup': { ...driver, query: materials('20', '20') },
  '/pages/driverManage/materialsreturnGoods/returnConfirmDelivery': {
    ...driver,
    query: materials('20', '30', 'diverReturnOrder'),
  },
  '/pages/driverManage/materialsComponents/driverDetail': { ...driver, query: materials('30', '40') },
  '/pages/driverManage/materialsComponents/driverReturnDetail': {
    ...driver,
    query: materials('20', '40', 'diverReturnOrder'),
  },
})
