import type { Doubt, Try } from '@/records/doubt'
import { parseDate } from '@/utils/date'
import { isPrintedIn } from '@/utils/fingerprint'
import { tellFault } from '@/utils/request'
import { doubtAbout } from './doubts'

/**
 * Whether these are the values that were sent; the step's `form` names them. Where an older record can look the same, its
 * time tells them apart.
 */
export type IsSent = (values: object, ...made: [time?: string | null]) => boolean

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
}

/** So exact are the clocks of nearly all phones. */
const NEAR = 5000
const DAY = 24 * 3600_000

/** The try that the back end holds; false when it is none, undefined when nobody can tell. */
export async function findHeld({ holds }: Subject, tries: Try[]): Promise<Try | false | undefined> {
  let isKnown = true
  for (const one of [...tries].reverse()) {
    const isSent: IsSent = (values, ...made) => {
      if (!isPrintedIn(one.sent, values)) return false
      const age = made.length ? one.at - (parseDate(made[0])?.getTime() ?? one.at - DAY / 2) : 0
      if (age > NEAR && age < DAY) {
        isKnown = false // an older twin, or a clock that is wrong: the user knows
        one.twin = made[0] ?? ''
      }
      return age <= NEAR
    }
    const found = await holds?.(isSent, one.clue).catch(tellFault)
    if (found) return one
    if (found === undefined) isKnown = false
  }
  return isKnown ? false : undefined
}

/** Pauses before the back end is asked: what ran out of time may still arrive, and the line may come back. */
const PAUSES = [0, 2000, 4000]

/** The same just after an answer was lost. */
export async function findSoon(subject: Subject, tries: Try[]) {
  let held: Try | false | undefined
  for (const pause of PAUSES) {
    await new Promise((resolve) => setTimeout(resolve, pause))
    held = await findHeld(subject, tries)
    if (!isUnsettled(held, tries)) break
  }
  return held
}

/** So long a request can be under way after the phone has given it up. */
export const latest = () => Date.now() + 60_000

/** Whether `findHeld` leaves open what has become of the tries: one that is not there can still arrive. */
export const isUnsettled = (held: Try | false | undefined, tries: Try[]) =>
  held === undefined || (!held && tries.some(({ until }) => until > Date.now()))

/** What has become of a step whose answer was lost earlier; undefined when there is none. */
export async function settleDoubt(
  subject: Subject,
): Promise<{ held?: Try | false; stands?: Doubt } | undefined> {
  const memory = doubtAbout(subject.about)
  const doubt = memory.read()
  if (!doubt) return undefined
  const held = await findHeld(subject, doubt.tries)
  if (isUnsettled(held, doubt.tries)) return { stands: doubt }
  memory.write()
  return { held }
}
