import { del, get, part, post } from '@/api/endpoint'

/** Follow-up of a clue. */
export const clueVisitRegistration = {
  deletePhotoByUrl: del<unknown, { url: string }>('/assistive/adapt/delReportPhotoByUrl'),
  followUpAdd: post<unknown, object>('/assistive/bizCustomerClue/followUpAdd'),
  getClueInfo: get.path((clueId) => `/assistive/bizCustomerClue/${part(clueId)}`),
}
