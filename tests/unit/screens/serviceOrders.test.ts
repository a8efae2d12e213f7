/** Visits to leasing customers, as the sales person carries them out. */
import { openScreens } from './phone'

const sales = { as: 5 }

openScreens({
  '/pages/aptamerManage/taskExecute': sales,
  '/pages/aptamerManage/taskReservation': sales,
  '/pages/configurationManage/taskExecute': sales,
  '/pages/recovery/index': sales,
  '/pages/configurationManage/taskReservation': sales,
  '/pages/configurationManage/reservedConfigurationSheet': sales,
})
