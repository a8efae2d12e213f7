/*
 * Works out the figures and short lists of the sales home, the points earned in a period and the
 * overdue visits. Signed-out orders of type '2' feed both the point totals and the point details,
 * while `late` feeds the overdue route and the home's overdue list. The other numbers on the home
 * are lengths of customer groups and work lists. Everything is worked out from the book at each
 * request, and nothing is kept between calls.
 */
import type { AssistiveCustomerRow } from '../../src/records/leasing/customerRow.ts'
import { isWithin, type Period } from '../care/period.ts'
import { dayText, ok, paged, type Area } from '../core.ts'
import { customersOf, type CustomerGroup } from './customerGroups.ts'
import { customerRow } from './customerViews.ts'
import { leasingHandlers } from './handlers.ts'
import { oneTimeBuyers } from './oneTimeProducts.ts'
import { pointsOfLines } from './points.ts'
import { categoryOf, product } from './products.ts'
import type { Line } from './tables.ts'
import { isOpen } from './visits.ts'
import { workToDo } from './workLists.ts'

interface Search {
  custName?: string
  familyMemberPhone?: string
}

const MONTH = { dateType: 2 }
/** The home shows the first ones of what is urgent. */
const URGENT = 3

/** Who was to be asked before is asked today. */
const daysUntil = (time: string) =>
  Math.max(0, Math.round((Date.parse(time.slice(0, 10)) - Date.parse(dayText())) / 86_400_000))

/**
 * An empty list adds up to 0.
 */
const sum = (rows: AssistiveCustomerRow[], field: 'astEnjoyAmount' | 'surplusAmount') =>
  rows.reduce((all, row) => all + row[field], 0)

/** The sales person's home, points, and the visits that are late. */
export const salesDay: Area = (world) => {
  const { book } = leasingHandlers(world)

  /** What was handed over in a period, the newest first. */
  const configurations = (period: Period) =>
    book.workOrders
      .filter(
        (order) => order.workOrderType === '2' && !isOpen(order) && isWithin(order.signOutTime!, period),
      )
      .sort((a, b) => b.signOutTime!.localeCompare(a.signOutTime!))
  // The filter works on lines, not on orders, so one order with products of two trades counts
  // towards both totals. Without a filter every line counts.
  const pointsOf = (period: Period, isMeant: (line: Line) => boolean = () => true) =>
    pointsOfLines(configurations(period).flatMap(({ lines }) => lines.filter(isMeant)))
  // Builds a filter for `pointsOf`. The product and its category must be in the catalogue, since
  // neither lookup is checked.
  const isOf =
    (trade: string) =>
    ({ astProductId }: Line) =>
      categoryOf(product(astProductId)!.astId)!.trade === trade

  // Rows without `remainingDays` drop out, as a comparison with undefined is false. The longest
  // overdue comes first: -5 stands before -1.
  const late = () =>
    [...book.waitingForVisit(), ...book.waitingForMore()]
      .map((customer) => customerRow(book, customer))
      .filter(({ remainingDays }) => remainingDays! < 0)
      .sort((a, b) => a.remainingDays! - b.remainingDays!)

  return {
    /** 0 when the home is looked at in the name of a role that is not the user's. */
    'POST /assistive/adapt/checkIsSelf': ({ body, user }) => {
      const { roleKey } = body as { roleKey?: string | null }
      // A missing, null or empty role counts as the user's own and gives 1.
      return ok(!roleKey || user.roles.some((role) => role.roleKey === roleKey) ? 1 : 0)
    },
    'POST /assistive/adapt/overdueWarning': ({ body }) => {
      const { custName = '', familyMemberPhone = '' } = body as Search
      // Both texts must match; one that is left out is empty and matches every row.
      const isMeant = (row: AssistiveCustomerRow) =>
        row.custName.includes(custName) && row.familyMemberPhone.includes(familyMemberPhone)
      return paged(late().filter(isMeant), body)
    },

    /** Once for what was bought at a visit, and once for what was leased. */
    'POST /assistive/balance/getPointDetails': ({ body }) => {
      // A visit with two bought lines and one leased line gives two entries: one that joins both
      // purchases, and one for the lease. A visit with purchases alone gives one.
      const entries = configurations(body).flatMap(({ custId, signInTime, signOutTime, lines }) =>
        [1, 2].flatMap((astType) => {
          const own = lines.filter((line) => line.astType === astType)
          if (!own.length) return []
          // The first line's dates stand for the whole group. The check above makes sure that
          // there is a first line.
          const { startDate, endDate } = own[0]!
          return {
            custId,
            custName: book.customer(custId)!.info.custName,
            astType: String(astType),
            astNames: own.map(({ astProductId }) => product(astProductId)!.astName).join('、'),
            ...(astType === 1 ? { signInTime, signOutTime } : { startDate, endDate }),
            point: pointsOfLines(own),
          }
        }),
      )
      // Pages count entries, so the two halves of one visit can fall on different pages.
      return paged(entries, body)
    },
    'POST /assistive/balance/getPoint': ({ body }) => ok(pointsOf(body)),

    'POST /assistive/adapt/spsHomePage': () => {
      // Fetched once, because the number of customers and both amount totals are taken from the
      // same rows.
      const all = customersOf(book, 'all')
      const count = (group: CustomerGroup) => customersOf(book, group).length
      // The three lists are cut to `URGENT` entries after sorting or mapping. `daysUntil` compares
      // dates without the time of day and stops at 0: a visit due tomorrow morning gives 1, one
      // that was due two days ago gives 0.
      return ok({
        totalPoints: pointsOf(MONTH),
        oneTimePoints: pointsOf(MONTH, isOf('once')),
        continuityPoints: pointsOf(MONTH, isOf('steady')),
        leasePoints: pointsOf(MONTH, isOf('lease')),

        serviceNum: all.length,
        enjoyAmountTotal: sum(all, 'astEnjoyAmount'),
        surplusAmountTotal: sum(all, 'surplusAmount'),
        monthlyPendingPurchasesNum: count('pending'),
        purchaseInterruptionNum: count('interrupted'),
        oneTimeAwaitPurchasingNum: oneTimeBuyers(book).length,
        excavateNum: count('toBeWon'),

        awaitingConfirmationNum: workToDo(book, '4').length,
        appointmentsNumber: workToDo(book, '0').length,
        adaptNum: workToDo(book, '1').length,
        alloNum: workToDo(book, '2').length,
        recycleNum: workToDo(book, '3').length,

        followUpList: customersOf(book, 'dueForVisit')
          .map(({ nextFollowUpTime, ...row }) => ({
            ...row,
            followUpTime: nextFollowUpTime!,
            followUpDate: daysUntil(nextFollowUpTime!),
          }))
          .slice(0, URGENT),
        overdueList: late().slice(0, URGENT),
        leaseTermList: customersOf(book, 'leaseEnding')
          .map((row) => ({ ...row, remainingDays: row.expirationTime! }))
          .slice(0, URGENT),
      })
    },
  }
}
