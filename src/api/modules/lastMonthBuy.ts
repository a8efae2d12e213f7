import { post } from '@/api/endpoint'
import type { Code } from '@/records/codes'

/** Customers who bought last month. */
export const lastMonthBuy = {
  getList: post<
    unknown,
    { intention: Code; custName: string; familyMemberPhone: string; pageNum: number; pageSize: number }
  >('/assistive/adapt/lastMonthBuys'),
}
