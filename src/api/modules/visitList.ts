import { post, type Paged } from '@/api/endpoint'
import type { AssistiveCustomerRow } from '@/records/assistiveCustomer'
import type { Code } from '@/records/codes'

/** Customers due for a follow-up visit. */
export const visitList = {
  getList: post<
    AssistiveCustomerRow[],
    Paged<{ intention: Code; custName: string; familyMemberPhone: string }>
  >('/assistive/adapt/listFollowUp'),
}
