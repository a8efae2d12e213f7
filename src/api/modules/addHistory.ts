import { post } from '@/api/endpoint'

/** Clues that the user has added. */
export const addHistory = {
  getHistory: post<unknown, { pageNum: number; pageSize: number }>('/assistive/bizCustomerClue/queryHistory'),
  getNewAddHistory: post<unknown, { pageNum: number; pageSize: number }>(
    '/careorder/careCustomerClue/queryHistory',
  ),
}
