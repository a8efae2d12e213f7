/*
 * Answers the boards' questions about customers: how many are served, new, stopped, overdue or
 * away, and how much of their allowance is used. `leasingBoardHandlers` first narrows the people
 * by the request's common fields; the routes here add a test of their own. `drill` uses that test
 * for the figures and for the customers listed below them, so both agree. The line charts instead
 * count the people anew for each of the last months.
 */
import { isWithin } from '../care/period.ts'
import { ok, type Area } from '../core.ts'
import { lastMonths } from '../careBoard/count.ts'
import { pointsOf } from '../leasing/points.ts'
import { categories } from '../leasing/products.ts'
import { GRADES } from '../leasing/sampleCustomers.ts'
import { leasingBoardHandlers, type Asked, type LeasingQuery } from './ask.ts'
import { isAllocated } from './cards.ts'
import { buysSteadily, hasBought, isServed, type Person } from './people.ts'

/**
 * Rounds the total and not the single values, so that fractions do not pile up: 0.4 three times
 * gives 1, not 0. Nobody gives 0.
 */
const sum = (people: Person[], value: (one: Person) => number) =>
  Math.round(people.reduce((all, one) => all + value(one), 0))

/**
 * Customers not served today are left out here, so callers may pass people unfiltered.
 */
export const composition = (people: Person[]) => {
  const served = people.filter((one) => isServed(one))
  // The rate is the used share with one decimal: of 9000 with 6000 left, 1000 * 3000 / 9000 is
  // 333.3, rounded to 333, which gives "33.3%". An allowance of 0 would divide by zero and so
  // yields "0%".
  const [all, left] = [sum(served, ({ yuan }) => yuan), sum(served, (one) => one.left)]
  return {
    effectiveCustNum: served.length,
    enjoymentTotalAmount: all,
    surplusTotalAmount: left,
    amountCompletionRate: `${all ? Math.round((1000 * (all - left)) / all) / 10 : 0}%`,
  }
}

/** How many there were in each of the last months. */
const MONTHS = 6
export const history = (count: (month: string) => number) =>
  lastMonths(MONTHS).map((month) => ({ statisticalUnit: month, statisticalValue: count(month) }))

/**
 * In days, with the limit included. Those already overdue have a negative number and are counted
 * too.
 */
const WARNED = 5

/** Filters that only the store's served customers have. */
interface ServedQuery extends LeasingQuery {
  custOrAptamerName?: string
  isContinuousCust?: boolean | '' | null
  disabilityGradeList?: unknown[]
  curMonthAllocated?: boolean | null
  /**
   * Finds who has not yet bought at least one of these: with two categories asked for, somebody
   * who bought only the first still fits.
   */
  enjoyAstIdList?: unknown[]
  purchasedAstIdList?: unknown[]
  insuredTypeList?: unknown[]
  /** 0 all, 1 to 6 the levels A to F, 7 not judged yet. */
  intention?: number | null
  customerStatus?: string | null
}

function isWanted(query: ServedQuery) {
  // A missing or empty list filters nothing, otherwise one fitting value is enough. Values are
  // compared as text, so 2 and '2' are the same.
  const oneOf = (list: unknown[] | undefined, fits: (value: string) => boolean) =>
    !list?.length || list.some((value) => fits(String(value)))
  // Only true and false filter; '', null and a missing field let everybody pass. False asks for
  // those to whom it does not apply.
  const like = (wanted: unknown, is: boolean) => typeof wanted !== 'boolean' || wanted === is
  // The order decides: somebody who is away is '4' even with an adaptation. People who have
  // stopped are sorted out by the caller.
  const statusOf = (one: Person) => (one.away ? '4' : one.adapted.length ? '3' : '2')
  // The intention is taken modulo 7, because people not judged yet carry '0': 7 becomes '0', and 1
  // to 6 stay. A wanted 0 is caught before that and filters nothing.
  return (one: Person) =>
    `${one.custName} ${one.staff.name}`.includes(query.custOrAptamerName ?? '') &&
    like(query.isContinuousCust, buysSteadily(one)) &&
    like(query.curMonthAllocated, isAllocated(one)) &&
    oneOf(query.disabilityGradeList, (value) => value === one.grade) &&
    oneOf(query.insuredTypeList, (value) => value === one.insuredType) &&
    oneOf(query.purchasedAstIdList, (value) => hasBought(one, value)) &&
    oneOf(query.enjoyAstIdList, (value) => !hasBought(one, value)) &&
    (!query.intention || one.intention === String(query.intention % 7)) &&
    (!query.customerStatus || statusOf(one) === query.customerStatus)
}

/** Served, new, stopped, overdue and abnormal customers. */
export const leasingCustomers: Area = (world) => {
  const { asked, drill } = leasingBoardHandlers(world)
  const ADAPT = 'POST /assistive/adapt'
  // The chosen period does not narrow these lines; `counts` gets each month as "yyyy-MM" and
  // decides by itself.
  const line = (counts: (one: Person, month: string) => boolean) =>
    asked(({ people }) => ({
      baseLineDtoList: history((month) => people.filter((one) => counts(one, month)).length),
    }))
  /** One figure: how many are meant. */
  const counted = (field: string, meant: (asked: Asked) => (one: Person) => boolean) =>
    drill((ask) => {
      const isMeant = meant(ask)
      return { isMeant, count: (people) => ({ [field]: people.filter(isMeant).length }) }
    })
  const isOfType = (event: Person['away'], { reportType }: LeasingQuery) =>
    !!event && (!reportType || event.reportType === String(reportType))

  return {
    [`${ADAPT}/listAllCustomerConditional`]: () => {
      // The same list serves two filters, devices bought and devices still open to the customer.
      // The grades' values start at 1, as in `Person.grade`.
      const devices = categories.map(({ astId, astName }) => ({ label: astName, value: astId }))
      return ok({
        gradeType: GRADES.map((label, index) => ({ label, value: String(index + 1) })),
        insuredType: [
          { label: '城乡居民', value: '1' },
          { label: '城镇职工', value: '2' },
        ],
        purchaseAssistiveType: devices,
        assistiveType: devices,
      })
    },

    [`${ADAPT}/leaderHomePageCompose`]: asked(({ people }) => composition(people)),
    [`${ADAPT}/leaderHomePageComposeDisabilityGrade`]: asked(({ people }) =>
      GRADES.map((disabilityGradeName, index) => {
        // The count is taken out to be sent under another name. A grade without customers still
        // gives a row, with zeros.
        const { effectiveCustNum, ...amounts } = composition(
          people.filter(({ gradeName }) => gradeName === disabilityGradeName),
        )
        return { id: index + 1, disabilityGradeName, serviceNum: effectiveCustNum, ...amounts }
      }),
    ),

    [`${ADAPT}/leaderHomePageServiceCust`]: drill(({ query }) => {
      const wanted = isWanted(query)
      const isMeant = (one: Person) => isServed(one) && wanted(one)
      return { isMeant, count: (people) => composition(people.filter(isMeant)) }
    }),
    [`${ADAPT}/leaderHomePageEffectiveCustNumLine`]: line((one, month) => isServed(one, `${month}-31`)),

    [`${ADAPT}/leaderHomePageAddCustNum`]: drill(({ isInPeriod }) => {
      // `since` is a day without a time, so an hour is added to compare it as a time.
      const isMeant = (one: Person) => isInPeriod(`${one.since} 09:00:00`)
      return {
        isMeant,
        // The two figures have different bases: all served customers, and those new in the period.
        // An adapter without new customers thus still appears, with an empty list.
        count: (people) => ({
          effectiveCustNum: composition(people).effectiveCustNum,
          addServiceNum: people.filter(isMeant).length,
        }),
      }
    }),
    [`${ADAPT}/leaderHomePageAddCustNumLine`]: line((one, month) => one.since.startsWith(month)),

    [`${ADAPT}/leaderHomePageStopCustNum`]: counted(
      'stopCustNum',
      ({ query, isInPeriod }) =>
        (one) =>
          isOfType(one.stopped, query) && isInPeriod(one.stopped!.time),
    ),
    [`${ADAPT}/leaderHomePageStopCustNumLine`]: line((one, month) => !!one.stopped?.time.startsWith(month)),

    [`${ADAPT}/leaderHomeOverdueWarningCustNum`]: counted(
      'overdueWarningNum',
      () => (one) => isServed(one) && one.remainingDays <= WARNED,
    ),
    [`${ADAPT}/leaderHomeAbnormalCustNum`]: counted(
      'abnormalNum',
      ({ query }) =>
        (one) =>
          isServed(one) && isOfType(one.away, query),
    ),

    [`${ADAPT}/leaderHomePage`]: asked(({ people }) => {
      // The home page counts by this fixed period, whatever period the request names.
      const isNow = (time: string) => isWithin(time, { dateType: 2 })
      // The chart adds up points of sales, not customers. The abnormal ones are counted as they
      // stand now, whenever the report was made.
      return {
        lineChartList: history((month) =>
          people.reduce(
            (all, one) => all + pointsOf(one.sales.filter(({ time }) => time.startsWith(month))),
            0,
          ),
        ),
        addNum: people.filter((one) => isNow(`${one.since} 09:00:00`)).length,
        stopNum: people.filter((one) => one.stopped && isNow(one.stopped.time)).length,
        abnormalNum: people.filter((one) => isServed(one) && one.away).length,
      }
    }),
  }
}
