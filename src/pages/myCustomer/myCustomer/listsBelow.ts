import type { Route } from '@/routes'

const SALES = '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps'

/** The lists that show the customer's remark or orders. The work list says from which of its tabs it came. */
export const listsBelow = (sourceType: string): Route[] => [
  ...(['1', '2', '3', '4'].includes(sourceType) ? [`${SALES}/workList/index` as const] : []),
  `${SALES}/buySuspend/index`,
  `${SALES}/excavate/excavate`,
  `${SALES}/noPurchaseThisMonth/index`,
  `${SALES}/oneTimeAwaitPurchasing/index`,
  '/pages/assistiveLease/assistiveLeaseManage/components/allCustomer',
]
