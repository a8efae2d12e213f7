import { post, type Paged } from '@/api/endpoint'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'

/** Customers who have not bought this month. */
export const noPurchaseThisMonth = {
  getList: post<unknown, object>('/assistive/adapt/noPurchaseThisMonth'),
  getMonthlyPendingPurchases: post<AssistiveCustomerRow[], Paged<{ nameOrPhone: string }>>(
    '/assistive/adapt/monthlyPendingPurchases',
  ),
}
