import { doubtAbout } from '@/flows/steps/doubts'
import type { Id } from '@/records/codes'
import type { VisitType } from '@/records/followUp/customerFollowup'

/**
 * A customer's home visit whose sign-out has gone out and is not answered yet. Its page can be left by then: where no visit
 * is open any more, that one is over, and opening another signs in anew.
 */
export function lostSignOut(visitType: VisitType, customerId: Id) {
  const memory = doubtAbout(`returnVisit/signOut/${visitType}/${customerId}`)
  return {
    note: memory.note,
    forget: () => memory.write(),
    /** When it was sent, in milliseconds. */
    sentAt: () => memory.read()?.tries[0]?.at,
  }
}
