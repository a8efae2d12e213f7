/*
 * Answers what is still open in the plans, by grade, in total, by region and by staff member.
 * Every route goes through `unfinished`, which reshapes the result of `workOf`. Where a route
 * takes a `PlanQuery`, customers are filtered first and counted afterwards, so the totals and
 * their breakdowns follow the same conditions.
 */
import { GRADES } from '../care/sampleCustomers.ts'
import { ok, type Area } from '../core.ts'
import { boardHandlers } from './ask.ts'
import { workOf, type Days } from './count.ts'
import { cardOf, type Served } from './register.ts'

/**
 * Each field that is absent or empty leaves its condition out.
 */
interface PlanQuery {
  disabilityGradeName?: string
  insuredType?: string | number
  /** Matched against the customer's name and that of who serves. */
  serviceUserNameOrCustName?: string
}

/**
 * `open` is the list of entries from `workOf`, one for each customer with visits left, and
 * `people` is its length. Each entry carries the customer, the planned visits and the number still
 * open.
 */
const unfinished = (customers: Served[], days: Days) => {
  const { unfinished: open, openVisits, openHours } = workOf(customers, days)
  return { people: open.length, visits: openVisits, hours: openHours, open }
}

/** What the month's plans still hold: by region, or by a store's staff. */
export const boardPlans: Area = (world) => {
  const asked = boardHandlers(world)
  // Takes the query first and returns the test for `filter`. The insured type is compared as text
  // because it may arrive as a number or a string. The two names are joined so that one `includes`
  // searches both, and an empty search matches everybody.
  const isWanted = (query: PlanQuery) => (one: Served) =>
    (!query.disabilityGradeName || one.disabilityGradeName === query.disabilityGradeName) &&
    (!query.insuredType || String(one.insuredType) === String(query.insuredType)) &&
    (one.careCustName + ' ' + one.staff.name).includes(query.serviceUserNameOrCustName ?? '')

  // Gives a row for each of `GRADES`, in that order, even for a grade that no customer has.
  // Customers with a grade outside that list would appear in no row.
  const byGrade = (customers: Served[], days: Days) =>
    GRADES.map((disabilityGradeName) => {
      const own = customers.filter((one) => one.disabilityGradeName === disabilityGradeName)
      const { people, hours } = unfinished(own, days)
      return { disabilityGradeName, peopleNum: people, serviceTime: hours }
    })

  // One handler for the region and the store route, since `customers` already arrives chosen for
  // the call.
  const totals = asked<PlanQuery>(({ query, customers, days }) => {
    const { people, visits, hours } = unfinished(customers.filter(isWanted(query)), days)
    return ok({ peopleNum: people, planNum: visits, serviceTime: hours })
  })

  return {
    'POST /careorder/customer/unFinishedRegion': asked(({ customers, days }) => ok(byGrade(customers, days))),
    'POST /careorder/customer/unFinishedTotalRegion': totals,
    'POST /careorder/customer/unFinishedTreeRegion': asked<PlanQuery>(({ query, days, tree }) =>
      ok(
        tree((below) => {
          const { people, visits, hours } = unfinished(below.filter(isWanted(query)), days)
          return {
            unFinishedCustomerCount: people,
            unFinishedPlanCount: visits,
            unFinishedPlanTime: hours,
          }
        }),
      ),
    ),

    'POST /careorder/customer/unFinishedStore': asked(({ stores, customers, days }) =>
      ok(byGrade(customers, days).map((grade) => ({ areaName: stores[0]?.storeName, ...grade }))),
    ),
    'POST /careorder/customer/unFinishedTotalStore': totals,
    'POST /careorder/customer/unFinishedServiceUser': asked<PlanQuery>(({ query, days, staff }) =>
      ok(
        staff((own, { id, name }) => {
          // Members with nobody left are dropped at the end. The time on a card is in hours with
          // one decimal: minutes divided by 6 are tenths of an hour, which are rounded and divided
          // by 10. Two open visits of 50 minutes make 100, then 16.67, then 17, so 1.7 hours. The
          // inner `open` is renamed to `left` because the list already has that name.
          const { people, visits, hours, open } = unfinished(own.filter(isWanted(query)), days)
          return {
            serviceUserId: id,
            serviceUserName: name,
            unFinishedPeopleNum: people,
            unFinishedPlanNum: visits,
            unFinishedPlanTime: hours,
            serviceUserList: open.map(({ customer, planned, open: left }) => ({
              ...cardOf(customer),
              enjoyNum: customer.benefit,
              planNum: planned,
              unFinishedPlanNum: left,
              unFinishedPlanTime: Math.round((left * customer.minutes) / 6) / 10,
              reportType: customer.away?.reportType ?? '',
            })),
          }
        }).filter((one) => one.unFinishedPeopleNum),
      ),
    ),
  }
}
