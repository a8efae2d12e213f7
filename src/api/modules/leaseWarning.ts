import { post } from '@/api/endpoint'
import type { Code } from '@/records/codes'

/** Leases near their end. */
export const leaseWarning = {
  getList: post<
    unknown,
    { intention: Code; custName: string; familyMemberPhone: string; pageNum: number; pageSize: number }
  >('/assistive/adapt/leaseTermWarning'),
}
