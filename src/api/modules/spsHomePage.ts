import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { SalesHome } from '@/records/leasing/salesHome'
import type { PeriodQuery } from '@/records/periodQuery'

/** Home of the sales and adaptation staff. */
export const spsHomePage = {
  getData: post<SalesHome, PeriodQuery & { loginRoleKey: string; roleKey: string | null; userId: Id | null }>(
    '/assistive/adapt/spsHomePage',
    { timeout: 60000 },
  ),
}
