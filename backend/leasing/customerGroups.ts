import type { AssistiveCustomerRow } from '../../src/records/leasing/customerRow.ts'
import { daysSince, dayText } from '../core.ts'
import type { Book } from './events.ts'
import { customerRow, hasLeft, PURCHASE_DAYS } from './customerViews.ts'

/** A lease is near its end so many days before it. */
const WARNING_DAYS = 60

/** Return visits are listed so many days ahead. */
const VISIT_DAYS = 7

export const isConfiguredThisMonth = ({ signOutTime }: AssistiveCustomerRow) =>
  signOutTime?.slice(0, 7) === dayText().slice(0, 7)

/** Where a customer stands: the sales person's lists, and the figures that lead to them. */
export const GROUPS = {
  all: () => true,
  /** May still buy, and be asked. */
  present: ({ reportType }) => !hasLeft(reportType),
  boughtLastMonth: (one) => Boolean(one.lastMonthConfiguredAssistiveList?.length),
  interrupted: (one) => !hasLeft(one.reportType) && Boolean(one.interruptedPurchaseAssistiveList?.length),
  /** Has devices, and nothing was configured this month. */
  pending: (one) => Boolean(one.signOutTime) && !hasLeft(one.reportType) && !isConfiguredThisMonth(one),
  /** Buys nothing, or nothing any more. */
  toBeWon: (one) => !one.reportType && (one.lastDeliveryTime ?? Infinity) > PURCHASE_DAYS,
  dueForVisit: ({ reportType, nextFollowUpTime }) =>
    Boolean(nextFollowUpTime) && !hasLeft(reportType) && -daysSince(nextFollowUpTime!) <= VISIT_DAYS,
  leaseEnding: (one) => one.expirationTime !== undefined && one.expirationTime <= WARNING_DAYS,
} satisfies Record<string, (row: AssistiveCustomerRow) => boolean>

export type CustomerGroup = keyof typeof GROUPS

type Order = (a: AssistiveCustomerRow, b: AssistiveCustomerRow) => number

/** What is due first comes first. */
const ORDERS: Partial<Record<CustomerGroup, Order>> = {
  dueForVisit: (a, b) => a.nextFollowUpTime!.localeCompare(b.nextFollowUpTime!),
  leaseEnding: (a, b) => a.expirationTime! - b.expirationTime!,
}

export const customersOf = (book: Book, group: CustomerGroup): AssistiveCustomerRow[] =>
  book.customers
    .map((customer) => customerRow(book, customer))
    .filter(GROUPS[group])
    .sort(ORDERS[group] ?? (() => 0))
