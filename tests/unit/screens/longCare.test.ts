/** Long-term care: 1 is a nurse, 2 a trainer. */
import type { CareCustomer } from '@/records/care/careCustomer'
import type { CareOrderRow } from '@/records/care/careOrder'
import { openScreens, type Ask } from './phone'

/** A customer's newest visit, as the lists hand it over. */
const visit =
  (careCustName: string, careOrderType = 1, more = {}) =>
  async (ask: Ask) => {
    // The kind is a number here, while the accounts below store it as a string.
    const filter = { careOrderType, careCustName }
    // Nothing is sorted here: that the first row is the newest visit rests on the order in which
    // the back end lists them.
    const { rows } = await ask<{ rows: CareOrderRow[] }>('/careorder/order/findCareOrderList', filter)
    const { careOrderId, careCustId, implStatus, carePlanId } = rows[0]!
    // `more` comes last and can therefore replace any of these fields, `disabled` included.
    // `visit('陈桂芳', 1, { homeJoin: 1 })` keeps `disabled: 0` and adds `homeJoin`.
    return { careOrderId, careCustId, implStatus, carePlanId, disabled: 0, ...more }
  }

async function customer(ask: Ask) {
  // Every row that needs a customer gets this one. The name must stay in the sample data, or the
  // rows that look it up fail.
  const filter = { type: '1', careCustName: '陈桂芳' }
  const { rows } = await ask<{ rows: CareCustomer[] }>('/careorder/customer/allCustList', filter)
  // The full row, from which `customerId` takes one field and `customerItem` takes all.
  return rows[0]!
}
/**
 * This is itself the lookup, so the rows pass it without calling it. `customerItem` below has to
 * be called first, even with nothing to add.
 */
const customerId = async (ask: Ask) => ({ careCustId: (await customer(ask)).careCustId })
/**
 * `customerItem({ month: '1' })` gives the customer's row with `month` added, or replaced if the
 * row has one.
 */
const customerItem =
  (more = {}) =>
  async (ask: Ask) => ({ item: { ...(await customer(ask)), ...more } })

/**
 * Account and stored kind belong together: 1 for the nurse, 2 for the trainer. A visit opened with
 * `training` has to be looked up with kind 2 as well.
 */
const nursing = { as: 1, stored: { careOrderType: '1' } }
const training = { as: 2, stored: { careOrderType: '2' } }
/**
 * Has both account and query, so most list rows use it as it is; the customer search spreads it to
 * add `startsEmpty`.
 */
const list = { ...nursing, query: { item: { type: '1' } } }

// Each text in `shows` is searched for on its own, so their order on the page does not matter, but
// within one text the labels and figures must follow each other without a gap. The figures are
// counts over the sample data, so adding a customer or an order there can change them. Long routes
// stay whole on one line in single quotes, because the test for completeness searches the text of
// this table for them.
openScreens({
  '/pages/longCareDropIn/careDropIn/careDropIn': { ...nursing, query: { careOrderType: 1 } },
  '/pages/longCareDropIn/careDropIn/planList': { ...nursing, query: visit('陈桂芳', 1, { homeJoin: 1 }) },
  '/pages/longCareDropIn/careDropIn/settlement': nursing,
  '/pages/longCareDropIn/careDropIn/report': { ...nursing, query: customerId },
  '/pages/longCareDropIn/careDropIn/careDetail': { ...nursing, query: customerId },
  '/pages/longCareDropIn/careDropIn/execute': { ...nursing, query: visit('陈桂芳') },
  '/pages/longCareDropIn/careDropIn/vitalSignsCheck': { ...nursing, query: visit('陈桂芳') },
  '/pages/longCareDropIn/careDropIn/vitalSignsDetection': { ...nursing, query: visit('刘德顺') },
  '/pages/longCareDropIn/trainDropIn/trainDropIn': { ...training, query: { careOrderType: 2 } },
  '/pages/longCareDropIn/trainDropIn/executeInfo': { ...training, query: visit('陈桂芳', 2) },
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/index': {
    ...nursing,
    query: { careOrderType: 1 },
    shows: [
      '服务客户数23人',
      '新分配：2人异常客户：5人可预约：18人',
      '未享受辅具客户：21人待遇次数和计划次数不一致客户：3人',
      '待确认工单2待执行工单11审核拒绝工单3待审核工单1',
    ],
  },
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/workOrder/workOrder': {
    ...nursing,
    query: { item: { type: '1', tabItem: { value: '2', label: '审核拒绝', type: 2 }, index: 5 } },
  },
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/newAddList/clueList': nursing,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/integrate/integrate': nursing,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/notEnjoyedAssistiveCustomer/notEnjoyedAssistiveCustomer':
    list,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/myCustomer/myCustomer': list,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/special-report/special-report': {
    ...nursing,
    query: customerItem({ reportType: 3, btnStatus: 1 }),
  },
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/customerDetail/customerDetail': {
    ...nursing,
    query: customerItem(),
  },
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/appointmentRegistration/appointmentRegistration':
    { ...nursing, query: customerItem({ month: '1' }) },
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/appointmentCustomer/appointmentCustomer':
    list,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/monthIncompleteCustomer/monthIncompleteCustomer':
    list,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/scoreDetail/index': nursing,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/enjoyWithPlanConsistent/enjoyWithPlanConsistent':
    list,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/addCustomer/addCustomer': list,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/abnormalCustomer/abnormalCustomer':
    list,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/components/customer-search': {
    ...list,
    startsEmpty: true,
  },
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/notDigCustomer/notDigCustomer': list,
})
