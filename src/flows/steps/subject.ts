import type { Doubt, Try } from '@/records/doubt'
import { isPrintedIn } from '@/utils/fingerprint'
import { tellFault } from '@/utils/request'
import { doubtAbout } from './doubts'

/** Whether these are the values that were sent; the step's `form` names them. */
export type IsSent = (values: object) => boolean
/** Asks the back end; `clue` is the step's own. */
type Look<Told> = (isSent: IsSent, clue?: string) => Promise<Told | undefined>

/** What a step is known by, also when its page has gone. */
export interface Subject {
  /**
   * What it is about, as `returnVisit/17`; no other step has the same name, as customers and orders share their numbers.
   * Under it a lost answer stays in mind until it is settled, and the next try first asks what has become of it. Without it
   * the step must be one that may be sent twice.
   */
  about?: string
  /**
   * Whether the back end holds what was sent; undefined when that cannot be learnt now. Compare all that the record tells
   * of it, or somebody else's passes for the user's own.
   */
  holds?: Look<boolean>
  /**
   * In place of `holds` for a step that adds a record, as an older one can look the same: how many do, or when the last of
   * them was made. It is asked before as well, and has grown when the step is done.
   */
  count?: Look<number | string>
}

/** The try that the back end holds; false when it is none, undefined when nobody can tell. */
export async function findHeld({ holds, count }: Subject, tries: Try[]): Promise<Try | false | undefined> {
  let isKnown = true
  for (const one of [...tries].reverse()) {
    const { sent, before, clue } = one
    const found = await (holds ?? count)?.((values) => isPrintedIn(sent, values), clue).catch(tellFault)
    const isHeld = typeof found === 'boolean' ? found : found && before !== undefined && found > before
    if (isHeld) return one
    isKnown &&= found !== undefined && (!count || before !== undefined)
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
const LATEST = 60_000
const isUnderWay = ({ open, at }: Try) => open && Date.now() - at < LATEST

/** Whether `findHeld` leaves open what has become of the tries: one that is not there can still arrive. */
export const isUnsettled = (held: Try | false | undefined, tries: Try[]) =>
  held === undefined || (!held && tries.some(isUnderWay))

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
