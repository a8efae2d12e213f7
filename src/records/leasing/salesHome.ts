import type { Code, Id } from '@/records/codes'

type Points = 'totalPoints' | 'oneTimePoints' | 'continuityPoints' | 'leasePoints'

export type SalesFigure =
  | 'serviceNum'
  | 'enjoyAmountTotal'
  | 'surplusAmountTotal'
  | 'monthlyPendingPurchasesNum'
  | 'purchaseInterruptionNum'
  | 'oneTimeAwaitPurchasingNum'
  | 'excavateNum'
  | 'awaitingConfirmationNum'
  | 'appointmentsNumber'
  | 'adaptNum'
  | 'alloNum'
  | 'recycleNum'

export interface Urgent {
  custId: Id
  custName: string
  /** Return visits: when, and in how many days. */
  followUpTime?: string
  followUpDate?: number
  /** Late visits: 1 adaptation, 2 configuration. */
  workOrderType?: Code
  /** Leases: the days until they end. */
  remainingDays?: number
}

export type UrgentList = 'followUpList' | 'overdueList' | 'leaseTermList'

/** The month of a sales person: points, customers, and what comes first. */
export type SalesHome = Record<Points, number> &
  Record<SalesFigure, number | null> &
  Record<UrgentList, Urgent[] | null>

/** 0 is today. */
export const dayName = (days: number) => ['今天', '明天', '后天'][days] ?? `${days}天后`
