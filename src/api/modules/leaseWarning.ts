import { post, type Paged } from '@/api/endpoint'
import type { Code } from '@/records/codes'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'

/** Leases near their end. */
export const leaseWarning = {
  getList: post<
    AssistiveCustomerRow[],
    Paged<{ intention: Code; custName: string; familyMemberPhone: string }>
  >('/assistive/adapt/leaseTermWarning'),
}
