import { get, part, post } from '@/api/endpoint'

/** One clue. */
export const clueDetail = {
  editClueInfo: post<unknown, object>('/assistive/bizCustomerClue/edit'),
  getClueInfo: get.path((clueId) => `/assistive/bizCustomerClue/${part(clueId)}`),
}
