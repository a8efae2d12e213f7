/** Care projects, as their nurse sees them, and their trainer. */
import type { ProjectCustomerRow } from '@/records/care/projectCustomer'
import type { ProjectOrderRow } from '@/records/care/projectOrder'
import { openScreens, type Ask } from './phone'

/**
 * The one project of this table. It stands in the phone's storage, in the queries and in the
 * filters, and has to be the same in all three, or a screen would get a customer of another
 * project.
 */
const PROJECT = '9001'
/**
 * The screens open without the menu before them, so the kind of order and the project are put into
 * storage here. The nurse has kind 1 and the trainer kind 2, both as strings.
 */
const nurse = { as: 3, stored: { careOrderType: '1', projectId: PROJECT } }
const trainer = { as: 4, stored: { careOrderType: '2', projectId: PROJECT } }
/**
 * These lists take their settings inside `item`, not as separate values.
 */
const list = { ...nurse, query: { item: { type: '1', projectId: PROJECT } } }

async function customer(ask: Ask) {
  const filter = { type: '1', projectId: PROJECT, careCustName: '柳如珍' }
  const path = '/projectcareorder/careAppDataBoard/allCustList'
  // The whole row is returned, not just its id, because the screens get it as their `item`.
  return (await ask<{ rows: ProjectCustomerRow[] }>(path, filter)).rows[0]!
}
/**
 * Fields in `more` win over those of the row. `customerItem({ reportType: 3, btnStatus: 1 })`
 * gives the customer with these two set, and `customerItem()` gives the customer as found.
 */
const customerItem =
  (more = {}) =>
  async (ask: Ask) => ({ item: { ...(await customer(ask)), ...more } })

/**
 * The kind defaults to the nurse's. `visit('阮国平')` finds this customer's nursing visit,
 * `visit('阮国平', '2')` the training visit for the trainer's screen.
 */
const visit =
  (careCustName: string, careOrderType = '1') =>
  async (ask: Ask) => {
    const filter = { careOrderType, projectId: PROJECT, careCustName }
    const { rows } = await ask<{ rows: ProjectOrderRow[] }>(
      '/projectcareorder/order/findCareOrderList',
      filter,
    )
    // Only the id is passed on. If the customer has no visit of that kind, this throws before the
    // screen opens.
    return { careOrderId: rows[0]!.careOrderId }
  }

// Most rows take `nurse` or `list`; the two under `trainDropIn` need `trainer`, whose stored kind
// matches the 2 in the visit's filter.
openScreens({
  '/pages/homeVisit/careDropIn/chooseService': { ...nurse, query: visit('贺秀文') },
  '/pages/homeVisit/careDropIn/execute': { ...nurse, query: visit('阮国平') },
  '/pages/homeVisit/trainDropIn/executeInfo': { ...trainer, query: visit('阮国平', '2') },
  '/pages/homeVisit/trainDropIn/trainDropIn': trainer,
  '/pages/homeVisit/homeVisitManege/homeVisit-hly/index': { ...nurse, query: { careOrderType: 1 } },
  '/pages/homeVisit/homeVisitManege/homeVisit-hly/workOrder/workOrder': list,
  '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/abnormalCustomer/abnormalCustomer': list,
  '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/addCustomer/addCustomer': list,
  '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/appointmentCustomer/index': list,
  '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/appointmentRegistration/index': {
    ...nurse,
    query: customerItem({ careOrderType: '1' }),
  },
  '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/customerDetail/customerDetail': {
    ...nurse,
    query: customerItem(),
  },
  '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/myCustomer/myCustomer': list,
  '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/scoreDetail/index': {
    ...nurse,
    query: { projectId: PROJECT },
  },
  '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/special-report/index': {
    ...nurse,
    query: customerItem({ reportType: 3, btnStatus: 1 }),
  },
})
