/*
 * Answers the managers' home page and a store's detail page, and supplies `countsOf` to the
 * customer board. All figures on visits, points and hours come from `workOf`; `countsOf`,
 * `pointsOf` and `totalsOf` each choose and rename what one kind of answer needs. The upper half
 * of the home page shows seven months and a summary for the default days, while the lower half
 * follows the days that were asked for.
 */
import { ok, type Area } from '../core.ts'
import { regionOf } from '../regions.ts'
import { boardHandlers } from './ask.ts'
import { daysOf, hasJoined, hasStopped, isServed, lastMonths, workOf } from './count.ts'
import type { Served } from './register.ts'

/**
 * Mixes two bases on purpose of the answer: totals, benefits, devices and absences are taken from
 * the served customers, but joined and stopped ones from all `customers`, so that somebody who has
 * left still counts as stopped even where `isServed` says no. An empty list gives 0 for each
 * figure that is counted here.
 */
export function countsOf(customers: Served[], days = daysOf()) {
  const served = customers.filter((one) => isServed(one, days))
  const work = workOf(customers, days)
  return {
    allCustomerCount: served.length,
    treatmentTotalNum: served.reduce((all, one) => all + one.benefit, 0),
    planTotalNum: work.planned,
    completedNum: work.done,
    completionRate: work.rate,
    notEnjoyAssistiveCustomerNumber: served.filter((one) => !one.hasDevice).length,
    addCustomerCount: customers.filter((one) => hasJoined(one, days)).length,
    deactivateCustomerCount: customers.filter((one) => hasStopped(one, days)).length,
    abnormalNum: served.filter((one) => one.away).length,
    unfinishedPlanCustomerNumber: work.unfinished.length,
    unfinishedPlanCustomerFrequency: work.openVisits,
    unfinishedPlanCustomerDuration: work.openHours,
    notStartedServiceNum: work.notStarted,
  }
}

/**
 * The short set for one row of a list, whether of a staff member or of a region.
 */
const pointsOf = (customers: Served[], days = daysOf()) => {
  const { points, planned, done, rate } = workOf(customers, days)
  return {
    actualBalancePoints: points,
    targetServiceFrequency: planned,
    actualServiceFrequency: done,
    completionRate: rate,
  }
}

/**
 * The larger set for a whole region or store. The target is three points for each planned visit,
 * so 20 planned visits give `targetPoints` of 60, while `totalPoints` is taken from `workOf`.
 */
const totalsOf = (customers: Served[], days = daysOf()) => {
  const { points, planned, done, rate, hours } = workOf(customers, days)
  return {
    totalPoints: points,
    targetPoints: planned * 3,
    completionRate: rate,
    actualServiceDuration: hours,
    actualServiceFrequency: done,
    targetServiceFrequency: planned,
  }
}

/** The two halves of the managers' care boards, and a store's points behind them. */
export const boardHome: Area = (world) => {
  const asked = boardHandlers(world)
  return {
    'POST /careorder/careAppDataBoard/managerHomePageAbove': asked(({ query, stores, customers }) => {
      const { name, ids } = regionOf(stores, query.zoneIdList, query.storeIdList)
      // Worked out once for each month and used for both lists below, which therefore have the
      // same length and order.
      const months = lastMonths(7).map((month) => ({
        month,
        work: workOf(customers, daysOf({ timeType: 3, time: month })),
      }))
      // `countsOf` gets no days here and uses its default. In the rate list, `parseFloat` reads
      // the number at the start of the rate's text and drops what follows, so a text that begins
      // with 75 becomes 0.75.
      return ok({
        queryRegionName: name,
        queryRegionId: ids,
        topSummary: countsOf(customers),
        performanceStatisticsMonthList: months.map(({ month, work }) => ({
          statisticalUnit: month,
          statisticalValue: work.points,
        })),
        performanceStatisticsMonthRateList: months.map(({ work }) => ({
          statisticalRate: parseFloat(work.rate) / 100,
        })),
      })
    }),

    'POST /careorder/careAppDataBoard/managerHomePageBelow': asked(
      ({ byStore, customers, days, tree, staff }) =>
        ok({
          points: {
            ...totalsOf(customers, days),
            ...(byStore
              ? {
                  pointStatisticsPerformanceList: staff((own, { name }) => ({
                    showName: name,
                    ...pointsOf(own, days),
                  })),
                }
              : { pointStatisticsList: tree((below) => pointsOf(below, days)) }),
          },
        }),
    ),

    'POST /careorder/careAppDataBoard/storeDetailPageAbove': asked(({ stores, customers, days }) =>
      ok({ storeAllName: stores[0]?.storeName, points: totalsOf(customers, days) }),
    ),
    'POST /careorder/careAppDataBoard/storeDetailPageBelow': asked(({ days, staff }) =>
      ok(
        staff((own, { name }) => {
          // Two figures are taken out and put back under the names of this page; `points` keeps
          // the balance points and the planned visits.
          const { completionRate, actualServiceFrequency, ...points } = pointsOf(own, days)
          return {
            serviceUserName: name,
            ...points,
            actualServiceNum: actualServiceFrequency,
            completeRate: completionRate,
          }
        }),
      ),
    ),
  }
}
