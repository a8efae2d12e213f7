/*
 * Builds the board's routes about customers. Each handler receives ready-made values from `asked`,
 * such as `customers`, `days`, `tree` and `staff`, and boils them down to counts, monthly
 * histories or customer cards. `countsOf` from the home board supplies the figures, so both boards
 * agree on what is counted, and handlers rename fields to fit their own answer. Where a route
 * serves both levels, `byStore` chooses between rows from `staff` and a breakdown by `tree`.
 */
import { GRADES } from '../care/sampleCustomers.ts'
import { ok, type Area } from '../core.ts'
import { boardHandlers, type BoardQuery } from './ask.ts'
import { daysOf, hasJoined, hasStopped, isServed, lastMonths, workOf, type Days } from './count.ts'
import { countsOf } from './home.ts'
import { cardOf, type Event, type Served } from './register.ts'

/**
 * Applies one test to the same customers for each of twelve months. The days come from the month
 * itself, so a chart does not depend on the days that the request asks for. Somebody who passes
 * the test in several months counts in each of them.
 */
const history = (customers: Served[], counts: (one: Served, days: Days) => boolean) =>
  lastMonths(12).map((month) => {
    const days = daysOf({ timeType: 3, time: month })
    return {
      statisticalUnit: month,
      statisticalValue: customers.filter((one) => counts(one, days)).length,
    }
  })

/** 99 asks for services that the office ended by hand, which have no report. */
const isOfType = (event: Event | undefined, { deactivateType }: BoardQuery) =>
  !!event && (!deactivateType || event.reportType === String(deactivateType).replace('99', ''))

/**
 * Labels by report type. The empty type of a service ended by hand has no entry, so the lookup
 * below needs its `?? ''` to answer with an empty text.
 */
const STOPS: Record<string, string> = {
  5: '逝世上报',
  6: '放弃上报',
  7: '变更机构上报',
  11: '复评取消长护险',
}

/** Served, new, stopped and abnormal customers, and those without devices: by region, or by a store's staff. */
export const boardCustomers: Area = (world) => {
  const asked = boardHandlers(world)
  // Holds the method as well as the path, because routes are keyed by both, as in "POST
  // /auth/login".
  const BOARD = 'POST /careorder/careAppDataBoard'
  return {
    [`${BOARD}/getDisabilityGradeListNoAuth`]: () => ok(GRADES),

    [`${BOARD}/effectiveCustomersLineChart`]: asked(({ customers }) =>
      ok({ customerMonthList: history(customers, isServed) }),
    ),
    [`${BOARD}/careCustomerDetailsNurseTotal`]: asked(({ stores, customers, days }) =>
      ok({ storeAllName: stores[0]?.storeName, topSummary: countsOf(customers, days) }),
    ),
    [`${BOARD}/careCustomerDetailsTree`]: asked(({ days, tree }) =>
      ok(
        tree((below) => {
          // Takes the total out of the spread so that it appears once, under the name this page
          // uses; all other counts pass through unchanged.
          const { allCustomerCount, ...counts } = countsOf(below, days)
          return { allCustomerNum: allCustomerCount, ...counts }
        }),
      ),
    ),
    [`${BOARD}/careCustomerDetailsNurseList`]: asked(({ days, staff }) =>
      ok(
        staff((own, { name }) => {
          // The list below repeats the `isServed` test with the same `days` that `countsOf` uses,
          // so it has `allCustomerNum` cards, and their `enjoyNum` adds up to the member's. Change
          // one test and the other must follow. The planned and completed figures come from the
          // work of all of `own`, not just of those served.
          const counts = countsOf(own, days)
          return {
            serviceUserName: name,
            allCustomerNum: counts.allCustomerCount,
            enjoyNum: counts.treatmentTotalNum,
            planNum: counts.planTotalNum,
            completeNum: counts.completedNum,
            serviceUserList: own
              .filter((one) => isServed(one, days))
              .map((one) => ({
                ...cardOf(one),
                enjoyNum: one.benefit,
                planNum: workOf([one], days).planned,
              })),
          }
        }),
      ),
    ),

    [`${BOARD}/unenjoyedAssistiveDetailsTotal`]: asked(({ stores, customers }) =>
      ok({ storeAllName: stores[0]?.storeName, topSummary: countsOf(customers) }),
    ),
    [`${BOARD}/unenjoyedAssistiveDetailsTree`]: asked(({ tree }) =>
      ok(
        tree((below) => {
          // Without `days`, `countsOf` falls back to `daysOf()`, so the figures on devices ignore
          // the days of the request. The total route above does the same.
          const { allCustomerCount, notEnjoyAssistiveCustomerNumber } = countsOf(below)
          return {
            allCustomerNum: allCustomerCount,
            unEnjoyedAssistiveNum: notEnjoyAssistiveCustomerNumber,
          }
        }),
      ),
    ),
    [`${BOARD}/unenjoyedAssistiveDetailsNurseList`]: asked(({ staff }) =>
      ok(
        staff((own, { name }) => {
          // `without` is drawn from `served`, so its number cannot exceed `allCustomerNum`. A
          // member whose customers all have devices gets a zero and an empty list; this route does
          // not filter such rows out.
          const served = own.filter((one) => isServed(one))
          const without = served.filter((one) => !one.hasDevice)
          return {
            serviceUserName: name,
            allCustomerNum: served.length,
            unEnjoyedAssistiveNum: without.length,
            serviceUserList: without.map(cardOf),
          }
        }),
      ),
    ),

    [`${BOARD}/addCustomerPageAbove`]: asked(({ stores, customers }) =>
      ok({
        storeNameList: stores.map((store) => store.storeName),
        customerMonthList: history(customers, hasJoined),
      }),
    ),
    [`${BOARD}/addCustomerPageBelow`]: asked(({ byStore, customers, days, tree, staff }) => {
      // Returns an object rather than a number, so that the same function can be spread into the
      // answer and into a staff row, and also be handed to `tree` as it is. Three new customers
      // give { customerCount: 3 }.
      const count = (own: Served[]) => ({ customerCount: own.filter((one) => hasJoined(one, days)).length })
      return ok({
        ...count(customers),
        customerList: byStore
          ? staff((own, { name }) => ({ performanceUserName: name, ...count(own) }))
          : tree(count),
      })
    }),

    [`${BOARD}/deactivateCustomerPageAbove`]: asked(({ stores, customers }) =>
      ok({
        storeNameList: stores.map((store) => store.storeName),
        customerMonthList: history(customers, hasStopped),
      }),
    ),
    [`${BOARD}/deactivateCustomerPageBelow`]: asked(({ query, byStore, customers, days, tree }) => {
      // Both tests must hold: the service stopped within the days, and its report is of the type
      // asked for. A `deactivateType` of 5 keeps reports of type "5", 99 becomes "" and keeps
      // those ended by hand, and none at all keeps every stop. `isOfType` refuses a missing event,
      // which is what the `one.stopped!` below relies on.
      const stopped = (own: Served[]) =>
        own.filter((one) => hasStopped(one, days) && isOfType(one.stopped, query))
      // A store gets one card for each stopped customer, with the staff member's name on it,
      // instead of rows by staff. The total and the list use the same `stopped`, so they match.
      return ok({
        customerCount: stopped(customers).length,
        ...(byStore
          ? {
              deactivatecustomerList: stopped(customers).map((one) => ({
                ...cardOf(one),
                disabilityGrade: one.disabilityGradeName,
                reportType: STOPS[one.stopped!.reportType] ?? '',
                reportTime: one.stopped!.time,
                serviceUserName: one.staff.name,
              })),
            }
          : { customerList: tree((below) => ({ customerCount: stopped(below).length })) }),
      })
    }),

    [`${BOARD}/abnormalCustomerPage`]: asked(({ query, byStore, stores, customers, tree, staff }) => {
      // Looks at who is served without passing any days, so the period of the request plays no
      // part. The type filter is the same `deactivateType` as for stops, and whoever passes has an
      // `away` event, as the `one.away!` below needs.
      const away = (own: Served[]) => own.filter((one) => isServed(one) && isOfType(one.away, query))
      // Staff rows are dropped when their count is 0, so only members with an absent customer
      // appear. The total is counted from `customers` directly and does not depend on those rows.
      return ok({
        storeNameList: stores.map((store) => store.storeName),
        customerCount: away(customers).length,
        ...(byStore
          ? {
              abnormalCustomerList: staff((own, { id, name }) => ({
                serviceUserId: id,
                serviceUserName: name,
                allCustomerNum: away(own).length,
                serviceUserList: away(own).map((one) => ({
                  ...cardOf(one),
                  reportType: one.away!.reportType,
                  reportTime: one.away!.time,
                })),
              })).filter((one) => one.allCustomerNum),
            }
          : { customerList: tree((below) => ({ customerCount: away(below).length })) }),
      })
    }),
  }
}
