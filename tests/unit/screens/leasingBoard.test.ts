/** The boards of leasing: 10 is a general manager, 6 a store manager. */
import { openScreens } from './phone'

openScreens({
  '/pages/assistiveLease/index': { as: 10, query: { menuId: 2001 } },
})
