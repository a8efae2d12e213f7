import { post, type Paged } from '@/api/endpoint'
import type { AssistiveCustomerRow } from '@/records/assistiveCustomer'
import type { Code } from '@/records/codes'

/** Customers who bought last month. */
export const lastMonthBuy = {
  getList: post<
    AssistiveCustomerRow[],
    Paged<{ intention: Code; custName: string; familyMemberPhone: string }>
  >('/assistive/adapt/lastMonthBuys'),
}
