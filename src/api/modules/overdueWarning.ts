import { post } from '@/api/endpoint'

/** Customers whose devices are overdue. */
export const overdueWarning = {
  getData: post<unknown, { custName: string; familyMemberPhone: string; pageNum: number; pageSize: number }>(
    '/assistive/adapt/overdueWarning',
    { timeout: 10000 },
  ),
}
