/*
 * Reads a clue by the id in its path and posts the follow-up as one `ClueVisit` body. Photos
 * travel as addresses in `urls`, and `deletePhotoByUrl` takes such an address too, so no file id
 * is involved.
 */
import { del, get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { CustomerClue } from '@/records/customerClue'

interface ClueVisit {
  intention?: Code
  /** The day, at midnight. */
  nextFollowUpTime: string
  nextFollowUpMark: string
  followUpMark: string
  /** The clue's id. */
  custId: Id
  urls: string[]
}

/** Follow-up of a clue. */
export const clueVisitRegistration = {
  deletePhotoByUrl: del<unknown, { url: string }>('/assistive/adapt/delReportPhotoByUrl'),
  followUpAdd: post<unknown, ClueVisit>('/assistive/bizCustomerClue/followUpAdd'),
  getClueInfo: get.path<CustomerClue>((clueId) => `/assistive/bizCustomerClue/${part(clueId)}`),
}
