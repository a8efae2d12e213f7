/** What staff reports of a leasing customer. */
import { openScreens, type Ask } from './phone'

const sales = { as: 5 }
/**
 * Shared by the first three rows. `overdueExplain` names another customer, 50002.
 */
const custId = '50027'

async function lateOrder(ask: Ask) {
  const { data } = await ask<{ data: { workOrderId: string; custName: string }[] }>(
    '/assistive/adapt/getAppointCusInfo',
  )
  // The order is found by the customer's name, so its number may change in the sample data but the
  // name may not. Without a match this throws before the screen opens.
  return { workOrderId: data.find(({ custName }) => custName === '闵桂英')!.workOrderId, type: 1 }
}

// The query's shape differs by screen: `special-report` takes its values inside `item`, the others
// directly.
openScreens({
  '/pages/assistiveLease/assistiveLeaseManage/components/report': { ...sales, query: { custId } },
  '/pages/assistiveLease/assistiveLeaseManage/components/special-report': {
    ...sales,
    query: { item: { custId, reportType: 3, btnStatus: 1 } },
  },
  '/pages/assistiveLease/assistiveLeaseManage/components/visitRegistration': {
    ...sales,
    query: { custId, followUpId: null },
  },
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/overdueWarning/overdueExplain': {
    startsEmpty: true,
    ...sales,
    query: { custId: '50002', workOrderType: 1 },
  },
  '/pages/assistiveManage/overdue': { ...sales, query: lateOrder },
})
