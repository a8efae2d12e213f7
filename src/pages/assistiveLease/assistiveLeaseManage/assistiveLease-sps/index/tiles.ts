/*
 * Static tables from which a sales home can draw its tiles. Each entry ties a label and a route to
 * the name of the figure or row list that feeds it, so the tables hold no counts or customers
 * themselves. The `tell` functions turn one urgent row into its short texts.
 */
import { sameCode } from '@/records/codes'
import { dayName, type SalesFigure, type Urgent, type UrgentList } from '@/records/leasing/salesHome'
import type { QueryValues } from '@/platform/query'
import type { Route } from '@/routes'

export interface Tile {
  label: string
  route: Route
  query?: QueryValues
}
type Counter = Tile & { figure: SalesFigure }

const SALES = '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps'

/** Customers who are to buy, or to be won. */
export const CUSTOMER_TILES: Counter[] = [
  {
    label: '月度待购买',
    figure: 'monthlyPendingPurchasesNum',
    route: `${SALES}/noPurchaseThisMonth/index`,
  },
  { label: '购买中断', figure: 'purchaseInterruptionNum', route: `${SALES}/buySuspend/index` },
  {
    label: '一次性待购买',
    figure: 'oneTimeAwaitPurchasingNum',
    route: `${SALES}/oneTimeAwaitPurchasing/index`,
  },
  { label: '待挖掘', figure: 'excavateNum', route: `${SALES}/excavate/excavateList` },
]

/**
 * The work tiles share one route and differ in `tagType`, which follows the tab numbers of
 * workTabs.ts: 4 and 0 for visits to confirm and to book, 1 to 3 for the orders. Change a number
 * there and it has to change here.
 */
const work = (label: string, figure: SalesFigure, tagType: number): Counter => ({
  label,
  figure,
  route: `${SALES}/workList/index`,
  query: { tagType },
})

/** Each opens its tab of the work list. */
export const WORK_TILES = [
  work('待确认', 'awaitingConfirmationNum', 4),
  work('待预约', 'appointmentsNumber', 0),
  work('适配单', 'adaptNum', 1),
  work('配置单', 'alloNum', 2),
  work('回收单', 'recycleNum', 3),
]

/** What comes first: a few of each list, with what is urgent about them. */
export const URGENT_TILES: (Tile & { rows: UrgentList; tell: (row: Urgent) => (string | undefined)[] })[] = [
  {
    label: '回访清单',
    route: `${SALES}/visitList/index`,
    rows: 'followUpList',
    tell: ({ followUpTime, followUpDate }) => [
      followUpTime,
      followUpDate === undefined ? '' : `${dayName(followUpDate)}联系`,
    ],
  },
  {
    label: '逾期预警',
    route: `${SALES}/overdueWarning/index`,
    rows: 'overdueList',
    tell: ({ workOrderType }) => [`${sameCode(workOrderType, 1) ? '适配' : '配置'}逾期`],
  },
  {
    label: '租期预警',
    route: `${SALES}/leaseWarning/index`,
    rows: 'leaseTermList',
    // 0 is a real value and reads 0天到期; only undefined leaves the text empty.
    tell: ({ remainingDays }) => [remainingDays === undefined ? '' : `${remainingDays}天到期`],
  },
]
