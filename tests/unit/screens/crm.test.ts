/** Customer relations: leads, follow-ups by phone and at home, surveys, points and teams. */
import { openScreens, type Ask } from './phone'

/**
 * Account 14 opens the rows under `crmManage`, account 6 those under `crmManageGeneral`.
 */
const sales = { as: 14 }
const leader = { as: 6 }

/** The first customer of a list, and the first follow-up of today that is made this way. */
const customerOf = (variant: string) => async (ask: Ask) => {
  // The variant is a piece of the path: `crm` asks `/crm/crmCustomer/myCustomers`, `kelt` asks
  // `/crm/keltCustomer/myCustomers`.
  const { rows } = await ask<{ rows: { custId: string }[] }>(`/crm/${variant}Customer/myCustomers`)
  // With an empty list this throws, and the row fails before its screen opens.
  return { custId: rows[0]!.custId }
}
const orderOf = (variant: string, type: string) => async (ask: Ask) => {
  // The range begins on the day at which `startApplication` sets the clock, 12 May 2027. If that
  // clock moves, these dates have to move with it.
  const range = { appointStartTime: '2027-05-12', appointEndTime: '2027-05-13' }
  const path = `/crm/${variant}Order/todo/listByQuery`
  const { data } = await ask<{ data: { orderId: string; type: string }[] }>(path, range)
  // The type is compared here and not sent, so the answer may mix both kinds. If none fits, the
  // next line throws.
  const order = data.find((one) => one.type === type)!
  // The screen gets a word in place of the number: `10` gives `phoneFollow`, and anything else,
  // such as the `20` used below, gives `homeVisit`.
  return { orderId: order.orderId, type: type === '10' ? 'phoneFollow' : 'homeVisit' }
}

openScreens({
  '/pages/crmManage/index': sales,
  '/pages/crmManage/crmMyClient/index': { ...sales, query: { type: '10' } },
  '/pages/crmManage/crmAddCustomer/index': { ...sales, query: { type: '10' }, startsEmpty: true },
  '/pages/crmManage/crmEditCustomer/index': { ...sales, query: customerOf('crm') },
  '/pages/crmManage/crmDetailCustomer/index': { ...sales, query: customerOf('crm') },
  '/pages/crmManage/crmFollowUp/index': { ...sales, query: orderOf('crm', '20') },
  '/pages/crmManage/crmMyRecommended/index': sales,
  '/pages/crmManage/crmQuestionnaire/index': {
    ...sales,
    // `customerOf('crm')` only builds the lookup; the second call with `ask` runs it. Its `custId`
    // is then joined with the fixed template.
    query: async (ask) => ({
      ...(await customerOf('crm')(ask)),
      templateId: 7201,
      templateName: '养老需求调查',
    }),
  },
  '/pages/crmManage/crmScoreDetail/index': sales,

  '/pages/crmManageGeneral/index': leader,
  '/pages/crmManageGeneral/crmMyClientGeneral/index': leader,
  '/pages/crmManageGeneral/crmAddCustomerGeneral/index': { ...leader, startsEmpty: true },
  '/pages/crmManageGeneral/crmEditCustomerGeneral/index': { ...leader, query: customerOf('kelt') },
  '/pages/crmManageGeneral/crmDetailCustomerGeneral/index': { ...leader, query: customerOf('kelt') },
  '/pages/crmManageGeneral/crmFollowUpGeneral/index': { ...leader, query: orderOf('kelt', '10') },
  '/pages/crmManageGeneral/crmTeamManagementGeneral/index': leader,
  '/pages/crmManageGeneral/crmTeamManagementGeneral/userDetail': {
    ...leader,
    query: { followerId: 2101, followerName: '褚晓燕' },
  },
})
