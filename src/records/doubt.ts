import type { Prints } from '@/utils/fingerprint'

/** One time that a step was sent. */
export interface Try {
  /** When, in milliseconds. */
  at: number
  sent: Prints
  /** By what the back end has to be asked, where the step's page would not know it any more. */
  clue?: string
  /** When a record was made that says the same: this one, or an older twin. */
  twin?: string
  /** Till then the back end may still be at it. */
  until: number
}

/** A step that was sent and never answered. The phone keeps no more of it than this, and only until it is settled. */
export interface Doubt {
  /** Its submission number. */
  number: number
  tries: Try[]
}
