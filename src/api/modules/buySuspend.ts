import { post, type Paged } from '@/api/endpoint'
import type { Code } from '@/records/codes'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'

/** Customers whose purchases stopped. */
export const buySuspend = {
  getList: post<
    AssistiveCustomerRow[],
    Paged<{ nameOrPhone: string; reportType: Code; isThisMonthConfigured: boolean | '' }>
  >('/assistive/adapt/buyInterrupt'),
}
