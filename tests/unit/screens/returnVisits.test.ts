/** Return visits to customers, by phone and at home. */
import { openScreens } from './phone'

const nurse = { as: 1 }
const customer = { customerId: '1001001', name: '陈桂芳', phone: '13900210001' }
const line = { visitType: 'careorder' }

openScreens({
  '/pages/followUpVisit/index': { ...nurse, query: { userData: customer, ...line }, startsEmpty: true },
  '/pages/followUpVisit/visitRecord/index': {
    ...nurse,
    query: { customerId: '1001001', ...line },
    shows: ['电话回访回访时间：2027-05-06', '上门回访回访时间：2027-04-24'],
  },
  '/pages/followUpVisit/homeVisit/index': {
    ...nurse,
    query: { item: { ...customer, ...line, followupType: '1' } },
  },
  '/pages/followUpVisit/phoneVisit/index': {
    ...nurse,
    query: { item: { ...customer, ...line, followupType: '0' } },
    startsEmpty: true,
  },
})
