import { post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { PeriodQuery } from '@/records/periodQuery'

type Count =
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

type Points = 'totalPoints' | 'oneTimePoints' | 'continuityPoints' | 'leasePoints'

interface Urgent {
  custId: Id
  custName: string
}

/** The month of a sales person: points, customers, and what comes first. */
interface SalesHome extends Record<Points, number>, Record<Count, number | null> {
  /** Return visits: `followUpDate` is the days until then. */
  followUpList: (Urgent & { followUpTime: string; followUpDate: number })[]
  overdueList: (Urgent & { workOrderType: Code })[]
  /** Leases: the days until they end. */
  leaseTermList: (Urgent & { remainingDays: number })[]
}

/** Home of the sales and adaptation staff. */
export const spsHomePage = {
  getData: post<SalesHome, PeriodQuery & { loginRoleKey: string; roleKey: string | null; userId: Id | null }>(
    '/assistive/adapt/spsHomePage',
    { timeout: 60000 },
  ),
}
