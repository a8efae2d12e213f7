import { post, type Paged } from '@/api/endpoint'
import type { CustomerClue } from '@/records/customerClue'

/** Clues that the user has added. */
export const addHistory = {
  getHistory: post<CustomerClue[], Paged>('/assistive/bizCustomerClue/queryHistory'),
  getNewAddHistory: post<CustomerClue[], Paged>('/careorder/careCustomerClue/queryHistory'),
}
