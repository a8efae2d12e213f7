/** Visits to leasing customers, as the sales person carries them out. */
import { openScreens } from './phone'

const sales = { as: 5 }

openScreens({
  '/pages/aptamerManage/taskExecute': sales,
  '/pages/aptamerManage/taskReservation': sales,
  '/pages/configurationManage/taskExecute': sales,
  '/pages/myCustomer/myCustomer': { ...sales, query: { custId: '50016' } },
  '/pages/recovery/index': sales,
  '/pages/configurationManage/taskReservation': sales,
  '/pages/configurationManage/reservedConfigurationSheet': sales,
})
