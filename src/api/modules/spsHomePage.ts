import { post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Home of the sales and adaptation staff. */
export const spsHomePage = {
  getData: post<
    unknown,
    { loginRoleKey: string; roleKey: string; userId: Id; dateType: Code; startTime: string; endTime: string }
  >('/assistive/adapt/spsHomePage', { timeout: 60000 }),
}
