import { post, type Paged } from '@/api/endpoint'
import type { Code } from '@/records/codes'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'

/** Customers who bought last month. */
export const lastMonthBuy = {
  getList: post<
    AssistiveCustomerRow[],
    Paged<{ intention: Code; custName: string; familyMemberPhone: string }>
  >('/assistive/adapt/lastMonthBuys'),
}
