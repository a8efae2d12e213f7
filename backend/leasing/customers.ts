import type { Area } from '../core.ts'
import { customerRow } from './customerViews.ts'
import { unitDetail } from './deviceViews.ts'
import { leasingHandlers } from './handlers.ts'

/** One customer, with the devices that are leased now. */
export const customers: Area = (world) => {
  const { book, showCustomer } = leasingHandlers(world)
  const units = showCustomer(({ info }) => book.leasedTo(info.custId).map(unitDetail))
  return {
    'GET /assistive/customer/getLeaseInfoByCustId/:custId': units,
    'GET /assistive/recycle/getLeaseInfoByCustId/:custId': units,
    'GET /assistive/customer/:custId': showCustomer((customer) => customerRow(book, customer)),
    'POST /assistive/adapt/custById': showCustomer((customer) => customerRow(book, customer)),
  }
}
