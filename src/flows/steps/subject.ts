import { notice } from '@/platform/feedback'
import type { Try } from '@/records/doubt'
import { parseDate } from '@/utils/date'
import { compare } from '@/utils/fingerprint'
import { tellFault } from '@/utils/request'
import { doubtAbout } from './doubts'

/**
 * Whether these are the values that were sent; the step's `form` names them. Where an older record can look the same, its
 * time tells them apart.
 */
export type IsSent = (values: object, ...made: [time?: string]) => boolean

/** What a step is known by, also when its page has gone. */
export interface Subject {
  /**
   * What it is about, as `returnVisit/17`; no other step has the same name, as customers and orders share their numbers.
   * Under it a lost answer stays in mind until it is settled, and the next try first asks what has become of it. Without it
   * the step must be one that may be sent twice.
   */
  about?: string
  /**
   * Whether the back end holds what was sent; undefined when that cannot be learnt now. It is asked after a lost answer
   * only. Compare all that the record tells, or somebody else's passes for the user's own; `clue` is the step's own.
   */
  holds?: (isSent: IsSent, clue?: string) => Promise<boolean | undefined>
  /** Where the user can see it, if the application cannot. */
  shownIn?: string
}

/** What the back end tells of tries whose answers were lost. */
export interface Finding {
  /** The one that it holds. */
  held?: Try
  /** Nobody can tell yet: an answer is missing, or a try can still arrive. */
  isOpen?: boolean
  /** When a record was made that says the same: this one, or an older twin. */
  twin?: string
}

/** So exact are the clocks of nearly all phones. */
const NEAR = 5000
const DAY = 24 * 3600_000

export async function look({ holds }: Subject, tries: Try[]): Promise<Finding> {
  const finding: Finding = { isOpen: tries.some(({ until }) => until > Date.now()) }
  for (const one of [...tries].reverse()) {
    const isSent: IsSent = (values, ...made) => {
      const age = made.length ? one.at - (parseDate(made[0])?.getTime() ?? NaN) : 0
      const isSame = compare(one.sent, values)
      if (isSame === false || age >= DAY) return false
      if (isSame && age <= NEAR) return true
      // the answer says too little, or the clocks differ: the user knows
      finding.isOpen = true
      if (isSame) finding.twin = made[0]
      return false
    }
    const found = await holds?.(isSent, one.clue).catch(tellFault)
    if (found) return { held: one }
    if (found === undefined) finding.isOpen = true
  }
  return finding
}

/** Pauses before the back end is asked: what ran out of time may still arrive, and the line may come back. */
const PAUSES = [0, 2000, 3000]
const LONGEST = 6000

/** The same just after an answer was lost. */
export async function lookSoon(subject: Subject, tries: Try[]): Promise<Finding> {
  const end = Date.now() + LONGEST
  let finding: Finding = { isOpen: true }
  for (const pause of PAUSES) {
    if (!finding.isOpen || Date.now() + pause > end) break
    await new Promise((resolve) => setTimeout(resolve, pause))
    finding = await look(subject, tries)
    notice('') // "ask again" would be wrong advice
  }
  return finding
}

/** What has become of a step whose answer was lost earlier; undefined when there is none. */
export async function settleDoubt(subject: Subject): Promise<Finding | undefined> {
  const memory = doubtAbout(subject.about)
  const doubt = memory.read()
  if (!doubt) return undefined
  const finding = await look(subject, doubt.tries)
  if (!finding.isOpen) memory.write()
  return finding
}
