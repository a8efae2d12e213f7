import { post, type Paged } from '@/api/endpoint'
import type { Code } from '@/records/codes'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'

/** Customers due for a follow-up visit. */
export const visitList = {
  getList: post<
    AssistiveCustomerRow[],
    Paged<{ intention: Code; custName: string; familyMemberPhone: string }>
  >('/assistive/adapt/listFollowUp'),
}
