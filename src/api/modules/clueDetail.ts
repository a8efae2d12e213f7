import { get, part, post } from '@/api/endpoint'
import type { CustomerClue } from '@/records/customerClue'

/** One clue. */
export const clueDetail = {
  editClueInfo: post<unknown, CustomerClue>('/assistive/bizCustomerClue/edit'),
  getClueInfo: get.path<CustomerClue>((clueId) => `/assistive/bizCustomerClue/${part(clueId)}`),
}
