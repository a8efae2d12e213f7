/** The boards of long-term care: 10 is a general manager, 6 a store manager. */
import { openScreens } from './phone'

/** One that does not run out. */
const pass = { curDate: 0, expireDate: 9e12 }
/**
 * The seven rows that use this open as account 10 and name the city twice, by `city` and by
 * `cityId`. The object can be shared because the query is turned into an address anew for each
 * row.
 */
const region = { as: 10, query: { city: '上海市', cityId: '310000', tabCurrent: 1 } }
/**
 * The same for one store, opened as account 6. Name and number have to belong to the same store of
 * the sample data.
 */
const store = { as: 6, query: { storeId: '3101060501', store: '静安康宁站', tabCurrent: 1 } }

// The text in `shows` has no blanks because `openScreens` strips all whitespace from the page
// before it searches. The row for `directEntrance` starts empty, so its own text or a button is
// enough, where the other rows must show something that the back end has told.
openScreens({
  '/pages/longCareDropIn/longCareManege/longCareDropIn-zjl/index': {
    as: 10,
    stored: { longCare1010: pass },
    shows: ['总待遇次数1475次计划次数1235次'],
  },
  '/pages/longCareDropIn/longCareManege/longCareDropIn-dz/index': { as: 6 },
  '/pages/longCareDropIn/longCareManege/components/directEntrance': { as: 10, startsEmpty: true },

  '/pages/longCareDropIn/longCareManege/longCareDropIn-zjl/serviceCustomer/index': region,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-zjl/noServiceCustomer/index': region,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-zjl/addCustomer/index': region,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-zjl/stopCustomer/index': region,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-zjl/abnormalCustomer/index': region,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-zjl/noPlanForMonth/index': region,
  '/pages/longCareDropIn/longCareManege/longCareDropIn-zjl/noStart/index': region,

  '/pages/longCareDropIn/longCareManege/components/serviceCustomerDetail': store,
  '/pages/longCareDropIn/longCareManege/components/noServiceCustomer': store,
  '/pages/longCareDropIn/longCareManege/components/addCustomerDetail': store,
  '/pages/longCareDropIn/longCareManege/components/stopCustomerDetail': store,
  '/pages/longCareDropIn/longCareManege/components/abnormalCustomerDetail': store,
  '/pages/longCareDropIn/longCareManege/components/noPlanForMonthDetail': store,
  '/pages/longCareDropIn/longCareManege/components/storeDetail': store,
})
