import { post, type Paged } from '@/api/endpoint'

/** Clues that the user has added. */
export const addHistory = {
  getHistory: post<unknown, Paged>('/assistive/bizCustomerClue/queryHistory'),
  getNewAddHistory: post<unknown, Paged>('/careorder/careCustomerClue/queryHistory'),
}
