import { post } from '@/api/endpoint'
import type { Code } from '@/records/codes'

/** Customers due for a follow-up visit. */
export const visitList = {
  getList: post<
    unknown,
    { intention: Code; custName: string; familyMemberPhone: string; pageNum: number; pageSize: number }
  >('/assistive/adapt/listFollowUp'),
}
