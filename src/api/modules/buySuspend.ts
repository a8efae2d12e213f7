import { post } from '@/api/endpoint'
import type { Code } from '@/records/codes'

/** Customers whose purchases stopped. */
export const buySuspend = {
  getList: post<
    unknown,
    {
      nameOrPhone: string
      reportType: Code
      isThisMonthConfigured: boolean
      pageNum: number
      pageSize: number
    }
  >('/assistive/adapt/buyInterrupt'),
}
