import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { PeriodQuery } from '@/records/periodQuery'

/** Home of the sales and adaptation staff. */
export const spsHomePage = {
  getData: post<unknown, PeriodQuery & { loginRoleKey: string; roleKey: string; userId: Id }>(
    '/assistive/adapt/spsHomePage',
    { timeout: 60000 },
  ),
}
