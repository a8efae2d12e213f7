import { post, type Paged } from '@/api/endpoint'
import type { AssistiveCustomerRow } from '@/records/assistiveCustomer'
import type { Code } from '@/records/codes'

/** Customers whose purchases stopped. */
export const buySuspend = {
  getList: post<
    AssistiveCustomerRow[],
    Paged<{ nameOrPhone: string; reportType: Code; isThisMonthConfigured: boolean }>
  >('/assistive/adapt/buyInterrupt'),
}
