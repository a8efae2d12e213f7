import type { Prints } from '@/utils/fingerprint'

/** One time that a step was sent. */
export interface Try {
  /** When, in milliseconds; once its answer is lost, when the phone gave it up. */
  at: number
  sent: Prints
  /** How many records looked like it before, or when the last of them was made. */
  before?: number | string
  /** By what the back end has to be asked, where the step's page would not know it any more. */
  clue?: string
  /** Nobody has said that it is over: the back end may still be at it. */
  open?: boolean
}

/** A step that was sent and never answered. The phone keeps no more of it than this, and only until it is settled. */
export interface Doubt {
  /** Its submission number. */
  number: number
  tries: Try[]
}
