import { button, buttonsOfState, type CustomerCards } from '@/components/care/customers/customerCards'
import { servedFigures, type ProjectCustomerRow } from '@/records/care/projectCustomer'
import { sameCode } from '@/records/codes'
import { homeVisit } from './line'
import { ownLine } from './role'

/** A report in force leaves nothing to do but to cancel it. */
const hasReport = ({ reportType }: ProjectCustomerRow) => !!Number(reportType)

export const homeVisitCards: CustomerCards = {
  line: homeVisit,
  plan: (customer) => ({ facts: sameCode(customer.customerStatus, 2) ? [] : servedFigures(customer) }),
  buttons(customer, status) {
    if (status === 4) return []
    if (status !== 1) return buttonsOfState(customer)
    const { customerStatus } = customer
    const isServed = !customerStatus || [1, 2].some((code) => sameCode(code, customerStatus))
    if (hasReport(customer)) return [button('revisit'), button('cancelReport')]
    return [button('revisit'), ...(isServed ? buttonsOfState(customer) : [])]
  },
  reported: ({ careCustId, projectId }: ProjectCustomerRow) => ({ careCustId, projectId }),
  async book(page, { careCustId }) {
    await page.openPage(homeVisit.pages.booking, { item: { careCustId, careOrderType: ownLine() } })
  },
}
