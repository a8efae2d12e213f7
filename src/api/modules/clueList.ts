import { post, type Paged } from '@/api/endpoint'
import type { Code } from '@/records/codes'
import type { CustomerClue } from '@/records/customerClue'

/** Clues: the leasing line's own, and those of long-term care. */
export const clueList = {
  getList: post<CustomerClue[], Paged<{ intention: Code; custName: string; phone: string }>>(
    '/assistive/bizCustomerClue/queryClueList',
  ),
  getNewAddList: post<CustomerClue[], Paged<{ intention: Code; custName: string; phone: string }>>(
    '/careorder/careCustomerClue/queryClueList',
  ),
}
