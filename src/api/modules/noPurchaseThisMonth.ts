import { post } from '@/api/endpoint'

/** Customers who have not bought this month. */
export const noPurchaseThisMonth = {
  getList: post<unknown, object>('/assistive/adapt/noPurchaseThisMonth'),
  getMonthlyPendingPurchases: post<unknown, { nameOrPhone: string; pageNum: number; pageSize: number }>(
    '/assistive/adapt/monthlyPendingPurchases',
  ),
}
