/*
 * Turns the working data of the two sample accounts into the customer records that the boards
 * count over. The caseload is read anew on each call, so bookings and sign-outs show up on the
 * boards. A customer's visits are not a list but a function of the days asked for, which matches
 * plans with their orders when it is called.
 */
import type { Caseload, Customer } from '../care/caseload.ts'
import { isAbsent } from '../care/customerViews.ts'
import { careData } from '../care/data.ts'
import type { Line } from '../care/person.ts'
import { TRAINING_PACKAGE } from '../care/services.ts'
import type { World } from '../core.ts'
import { stores } from '../regions.ts'
import { users } from '../users.ts'
import { isIn, monthsIn, type Days } from './count.ts'
import type { Event, Served, Visit } from './register.ts'

/** The sample nurse and trainer work for the first store. Their customers are those of their own accounts. */
const STAFF = [
  { user: users[1]!, line: '1' },
  { user: users[2]!, line: '2' },
] as const

/**
 * Report types that end the service. An absent customer with another type is merely away, and
 * isThere, which looks at stopped alone, still counts them as served.
 */
const ENDS = ['5', '6', '7', '11']

/**
 * Whether the days cover a whole month. Day 28 exists in every month, so it serves as the end:
 * 2024-05-01 to 2024-05-31 holds May, the week from 6 to 12 May does not.
 */
const holds = ([first, last]: Days, month: string) => first <= `${month}-01` && last >= `${month}-28`

/** A booked or executed visit belongs to its day, one that is still to book to its month. */
function visitsOf(work: Caseload, customer: Customer, line: Line, since: string) {
  return (days: Days): Visit[] =>
    monthsIn(days)
      .filter((month) => month >= since)
      .flatMap((month) => work.plansOf(customer, line, month))
      .flatMap<Visit>((plan) => {
        const order = work.orderFor(plan)
        // Unbooked plans therefore show up in month and year views but not in a week's.
        if (order ? !isIn(order.appointTime, days) : !holds(days, plan.month)) return []
        if (order?.careOrderStatus === '2') return order.auditStatus === '2' ? 'refused' : 'done'
        // While a customer is absent, visits not yet executed are dropped, booked ones included;
        // executed ones were returned above.
        return isAbsent(customer) ? [] : 'open'
      })
}

/** These accounts' customers and visits as they stand now. */
export const ownCustomers = (world: World): Served[] =>
  STAFF.flatMap(({ user, line }) => {
    const work = world.use(careData).of(user)
    const staff = { id: user.uid, name: user.nickName }
    // The earliest appointment on this line marks the first month whose plans count. Without
    // orders it stays empty, and as every month sorts after an empty text, no month is cut off.
    const [firstVisit = ''] = work
      .ordersOf(line)
      .map(({ appointTime }) => appointTime)
      .sort()
    return work.customers.map((customer) => {
      const { info, benefit, servicePackage } = customer
      const event: Event = { reportType: String(info.reportType), time: String(info.reportTime) }
      return {
        careCustId: info.careCustId,
        careCustName: info.careCustName,
        phone: String(info.phone),
        documentNum: String(info.documentNum),
        address: info.address,
        insuredType: Number(info.insuredType),
        disabilityGradeName: String(info.disabilityGradeName),
        hasDevice: Boolean(info.isEnjoyAssistiveService),
        store: stores[0]!,
        staff,
        serviceType: line === '1' ? 1 : 2,
        benefit,
        minutes: (line === '1' ? servicePackage : TRAINING_PACKAGE).minutes,
        since: String(info.medicalPushTime).slice(0, 10),
        ...(isAbsent(customer) && (ENDS.includes(event.reportType) ? { stopped: event } : { away: event })),
        visits: visitsOf(work, customer, line, firstVisit.slice(0, 7)),
      }
    })
  })
