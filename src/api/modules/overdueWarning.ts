import { post, type Paged } from '@/api/endpoint'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'

/** Customers whose devices are overdue. */
export const overdueWarning = {
  getData: post<AssistiveCustomerRow[], Paged<{ custName: string; familyMemberPhone: string }>>(
    '/assistive/adapt/overdueWarning',
    { timeout: 10000 },
  ),
}
