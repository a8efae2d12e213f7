import { post } from '@/api/endpoint'
import type { Code } from '@/records/codes'

/** Clues: the leasing line's own, and those of long-term care. */
export const clueList = {
  getList: post<
    unknown,
    { intention: Code; custName: string; phone: string; pageNum: number; pageSize: number }
  >('/assistive/bizCustomerClue/queryClueList'),
  getNewAddList: post<
    unknown,
    { intention: Code; custName: string; phone: string; pageNum: number; pageSize: number }
  >('/careorder/careCustomerClue/queryClueList'),
}
