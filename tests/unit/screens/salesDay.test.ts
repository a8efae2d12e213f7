/** The sales person's home, points, and customers who wait for a visit. */
import { openScreens } from './phone'

const sales = { as: 5 }

openScreens({
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/index': {
    ...sales,
    query: { menuId: 2001 },
    stored: { roleKey: 'sps' },
  },
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/overdueWarning/index': sales,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/reservation/index': sales,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/scoreDetail/index': sales,
})
