/*
 * Serves the sales person's customer lists and the totals by disability grade. For a list,
 * `customersOf` builds and sorts the rows of a group, `matches` narrows them by the request, a
 * view drops or renames fields, and `paged` cuts out the page. Nothing is kept between requests,
 * so each answer reflects the book as it stands.
 */
import type { AssistiveCustomerRow } from '../../src/records/leasing/customerRow.ts'
import { ok, paged, type Area, type Handler } from '../core.ts'
import { customersOf, isConfiguredThisMonth, type CustomerGroup } from './customerGroups.ts'
import { leasingHandlers } from './handlers.ts'
import { oneTimeBuyers } from './oneTimeProducts.ts'
import { categoryOf } from './products.ts'
import { GRADES } from './sampleCustomers.ts'

type Row = AssistiveCustomerRow

/** All that the sales person's lists can be narrowed by; what is empty filters nothing. */
interface Filter {
  /**
   * The page fields are left to `paged`; `matches` does not look at them.
   */
  pageNum?: number
  pageSize?: number
  nameOrPhone?: string
  custName?: string
  familyMemberPhone?: string
  /** 1 to 6 are the levels A to F, 7 is not judged yet. */
  intention?: number | null
  /**
   * A key of `STATES`; a value without an entry there matches nobody.
   */
  customerStatus?: string | null
  reportType?: string
  disabilityGrade?: string
  disabilityGradeList?: string[]
  insuredTypeList?: string[]
  buyAstIdList?: string[]
  enableAstIdList?: string[]
  isConfig?: boolean | null
  isThisMonthConfigured?: boolean | ''
  isContinuousPurchase?: boolean | null
  /**
   * Read only by the list of one-time purchases; '' counts as no.
   */
  isRepeatPurchase?: true | ''
}

/**
 * While one of these reports stands the customer counts as away. A missing report becomes the text
 * 'undefined' and so is not among them.
 */
const IN_FORCE = ['3', '4', '5', '8', '10', '11']
const isAway = ({ reportType }: Row) => IN_FORCE.includes(String(reportType))

/**
 * States 2 and 3 both exclude those who are away, so a customer is in at most one state.
 */
const STATES: Record<string, (row: Row) => boolean> = {
  2: (row) => !isAway(row) && row.hasAdaptOrder === 0,
  3: (row) => !isAway(row) && row.hasAdaptOrder === 1,
  4: isAway,
}

/**
 * A missing text fails only when something is searched for.
 */
const contains = (text: string | undefined, wanted = '') => !wanted || Boolean(text?.includes(wanted))
/**
 * One shared code is enough, and 3 equals '3' because both sides become text. A customer without
 * devices gives no codes and so fails any list that is not empty.
 */
const isAmong = (list: string[] = [], ...codes: unknown[]) =>
  !list.length || codes.some((code) => list.map(String).includes(String(code)))
/**
 * Only a real boolean filters: `false` asks for those to whom it does not apply, while null, ''
 * and undefined let everybody pass.
 */
const isWanted = (wanted: unknown, is: boolean) => typeof wanted !== 'boolean' || wanted === is
const idsOf = (devices: Row['astInfo']) => (devices ?? []).map(({ astId }) => astId)

/**
 * One steady device is enough. Every id must have a category, or reading `trade` throws.
 */
const isSteady = (row: Row) => idsOf(row.astInfo).some((astId) => categoryOf(astId)!.trade === 'steady')

/**
 * The form's 7 becomes 7 % 7 = 0, the code that rows carry for not judged; 1 to 6 stay as they
 * are. For `reportType`, '-1' asks for customers without any report. All conditions must hold, but
 * `nameOrPhone` may be found in any one of three fields.
 */
const matches = (ask: Filter) => (row: Row) =>
  (contains(row.custName, ask.nameOrPhone) ||
    contains(row.phone, ask.nameOrPhone) ||
    contains(row.familyMemberPhone, ask.nameOrPhone)) &&
  contains(row.custName, ask.custName) &&
  contains(row.familyMemberPhone, ask.familyMemberPhone) &&
  (!ask.intention || String(row.intention) === String(Number(ask.intention) % 7)) &&
  (!ask.customerStatus || Boolean(STATES[ask.customerStatus]?.(row))) &&
  (!ask.reportType || (ask.reportType === '-1' ? !row.reportType : row.reportType === ask.reportType)) &&
  (!ask.disabilityGrade || String(row.disabilityGrade) === String(ask.disabilityGrade)) &&
  isAmong(ask.disabilityGradeList, row.disabilityGrade) &&
  isAmong(ask.insuredTypeList, row.insuredType) &&
  isAmong(ask.buyAstIdList, ...idsOf(row.astInfo)) &&
  isAmong(ask.enableAstIdList, ...idsOf(row.recommendList)) &&
  isWanted(ask.isConfig, isConfiguredThisMonth(row)) &&
  isWanted(ask.isThisMonthConfigured, isConfiguredThisMonth(row)) &&
  isWanted(ask.isContinuousPurchase, isSteady(row))

/** Lists of what comes next tell the return visits in place of the devices, and name the recommended ones otherwise. */
const withVisits = ({ astInfo: _, recommendList, ...row }: Row): Row => ({
  ...withoutStopped(row),
  recommend: recommendList,
})

/** The other lists say nothing of stopped purchases. */
const withoutStopped = ({ interruptedPurchaseAssistiveList: _, ...row }: Row): Row => row

const sum = (rows: Row[], field: 'surplusAmount' | 'astEnjoyAmount') =>
  rows.reduce((total, row) => total + row[field], 0)

/** The sales person's customers, by where they stand. */
export const customerLists: Area = (world) => {
  const { book } = leasingHandlers(world)

  // Filtering must come before the view, since `withVisits` removes the `astInfo` that `matches`
  // reads, and before paging, which would otherwise cut unfiltered rows. `Object(body)` turns a
  // missing body into an empty filter.
  const list =
    (group: CustomerGroup, view = withoutStopped): Handler =>
    ({ body }) =>
      paged(
        customersOf(book, group)
          .filter(matches(Object(body)))
          .map(view),
        body,
      )

  return {
    'POST /assistive/adapt/listAllCustomer': list('all'),
    'POST /assistive/adapt/lastMonthBuys': list('boughtLastMonth'),
    'POST /assistive/adapt/buyInterrupt': list('interrupted', (row) => row),
    'POST /assistive/adapt/monthlyPendingPurchases': list('pending'),
    'POST /assistive/adapt/excavateList': list('toBeWon'),
    'POST /assistive/adapt/listFollowUp': list('dueForVisit', withVisits),
    'POST /assistive/adapt/leaseTermWarning': list('leaseEnding', withVisits),

    'GET /assistive/adapt/excavateTotal': () => {
      const customers = customersOf(book, 'toBeWon')
      return ok(
        GRADES.map((disabilityGradeLabel, index) => {
          // The grade is the label's position plus one, so the order of `GRADES` carries meaning.
          const disabilityGrade = String(index + 1)
          const rows = customers.filter((row) => row.disabilityGrade === disabilityGrade)
          // Levels are reported for 1 to 4 only. Rows with another intention still count in the
          // totals: of five customers with one at '6', the levels add up to 4 and `totalPerson` is
          // 5.
          const level = (intention: string) => {
            const own = rows.filter((row) => row.intention === intention)
            return { num: own.length, totalSurplusAmount: sum(own, 'surplusAmount') }
          }
          return {
            disabilityGrade,
            disabilityGradeLabel,
            totalPerson: rows.length,
            totalAstEnjoyAmount: sum(rows, 'astEnjoyAmount'),
            totalSurplusAmount: sum(rows, 'surplusAmount'),
            ...Object.fromEntries(['1', '2', '3', '4'].map((intention) => [intention, level(intention)])),
          }
        }),
      )
    },

    'POST /assistive/adapt/getOnetimePurchasingList': ({ body }) => {
      // Of the filter only the repeat flag and `nameOrPhone` are used here; the other fields have
      // no effect.
      const ask: Filter = Object(body)
      const rows = oneTimeBuyers(book, Boolean(ask.isRepeatPurchase)).filter(
        matches({ nameOrPhone: ask.nameOrPhone }),
      )
      return paged(rows, body)
    },
  }
}
