import type { Code, Id } from '../codes'

/** The business line of a customer: the first part of every address that its return visits have. */
export type VisitType = 'careorder' | 'projectcareorder' | 'assistive'

export const BY_PHONE = '0'
export const AT_HOME = '1'
/** Signed in and still to be finished. */
export const OPEN = '0'
export const DONE = '1'

/** A customer is asked how the service was. */
export interface CustomerFollowup {
  followupId: Id
  customerId?: Id
  followupType?: Code
  executeStatus?: Code
  signInLnglat?: string
  signInAddr?: string
  remark?: string
  /** The length of the recorded call in seconds. */
  voiceTime?: number | string
  customerSign?: string
  /** By phone the address of the recording, at home the file group of the photo. */
  fileUrl?: string
  careCustName?: string
  custName?: string
  phone?: string
  familyMemberPhone?: string
  address?: string
  createTime?: string
}

/** What an entry hands over: the customer, and the visit where there is one already. */
export interface VisitItem {
  followupId?: Id
  customerId: Id
  followupType: Code
  visitType: VisitType
  name?: string
  phone?: string
  familyMemberPhone?: string
}

/** What stands for a position that only a photo proves. */
export const UNPLACED = '定位失败'

/** A number in the list of visits: a mobile phone's keeps its ends, another one its area code and ends. */
export function maskListed(number = ''): string {
  const digits = number.replace(/\D/g, '')
  if (digits.length === 11) return `${digits.slice(0, 3)}****${digits.slice(-4)}`
  return number.replace(/(\d{2,4})-?(\d{2})\d+(\d{2})/, '$1-$2****$3')
}
