import { liftMasks, masked, notice } from '@/platform/feedback'
import { ask, topPage, type Question } from '@/platform/pages'
import type { Doubt, Try } from '@/records/doubt'
import { formatDate } from '@/utils/date'
import { isPrintedIn, printsOf } from '@/utils/fingerprint'
import { isEnded, RequestFailure, SERVICE_FAULT, type ApiResult } from '@/utils/request'
import { doubtAbout } from './doubts'
import { findHeld, findSoon, isUnsettled, latest, settleDoubt, type Subject } from './subject'

/** Done: the back end holds it. Refused: it does not, and the user knows why. Unknown: nobody can tell yet. */
export type Outcome = 'done' | 'refused' | 'unknown'

export interface Sending extends Subject {
  /** What is sent, under the names that `isSent` uses. */
  form?: object
  /** By what `holds` looks it up, where a page that opens anew would not know it any more: kept in clear. */
  clue?: string
  send: (operIdentification: string | number) => Promise<ApiResult>
  /**
   * The request carries an `operIdentification`, which `send` gets: a number, with this text behind it. It stays the same
   * until the step is done.
   */
  guard?: true | string
  /** For a step without a name: the answer to the last try was lost. */
  isDoubtful?: boolean
}

export interface Attempt {
  outcome: Outcome
  /** The back end holds what was sent earlier, and the form says something else now. */
  isOlder?: boolean
  answer?: ApiResult
  failure?: RequestFailure
}

const LIMIT = 100_000_000
/** 1 to 99,999,999: the back end takes 0 for none. */
const drawNumber = () => 1 + Math.floor(Math.random() * (LIMIT - 1))

/** What a back end may say of a number that it has taken before. */
const isRepetition = ({ msg = '' }: ApiResult) => /^请勿重复(提交|请求|操作)/.test(msg)

async function agrees(question: Question): Promise<boolean> {
  const cover = liftMasks()
  const answer = await ask(topPage()!, question)
  cover()
  return answer
}

/** Nobody can tell: the user decides. */
const agreesToRepeat = ({ tries }: Doubt) =>
  agrees({
    message: `还不知道上一次是否提交成功。${tries.flatMap(({ twin }) => (twin ? `${twin}有一条相同的记录。` : []))[0] ?? ''}现在再提交，可能会重复。`,
    confirm: '仍然提交',
    cancel: '稍后再试',
    warn: true,
  })

const wantsAnother = ({ at }: Try) =>
  agrees({
    message: `上一次已经提交成功（${formatDate(new Date(at), 'M月d日 HH:mm')}）。现在填写的也要提交吗？`,
    confirm: '提交',
    cancel: '不提交',
  })

/** What `takeStep` does under its cover, for flows that tell the user in their own way. */
export async function attempt(step: Sending): Promise<Attempt> {
  const { about, form = {}, clue, guard } = step
  const memory = doubtAbout(about)
  const doubt = memory.read()
  const doneAs = ({ sent }: Try): Attempt => ({ outcome: 'done', isOlder: !isPrintedIn(sent, form) })
  /** The page in doubt has been left, and this one holds something else: no correction of what was sent there. */
  const isAnother =
    doubt && !topPage()?.doubts.has(about!) && !doubt.tries.some(({ sent }) => isPrintedIn(sent, form))

  const earlier = await settleDoubt(step)
  if (earlier?.held && !(isAnother && (await wantsAnother(earlier.held)))) return doneAs(earlier.held)
  if (earlier?.stands && !(await agreesToRepeat(earlier.stands)))
    return { outcome: isAnother ? 'refused' : 'unknown' }
  const stands = isAnother ? undefined : earlier?.stands

  /** The back end has done nothing with it: what was in doubt before still is. */
  function notSent(why: Pick<Attempt, 'answer' | 'failure'> = {}): Attempt {
    memory.write(earlier?.stands)
    return { outcome: stands ? 'unknown' : 'refused', ...why }
  }

  const own: Try = { at: Date.now(), sent: printsOf(form), until: latest(), clue }
  const tries = [...(stands?.tries ?? []), own]
  const number = (!isAnother && doubt?.number) || drawNumber()
  const keep = () => memory.write({ number, tries })
  keep() // before it goes out: the phone can end the application at any moment

  /** A refusal is believed, unless it may speak of a try whose answer was lost. */
  async function readRefusal(answer: ApiResult): Promise<Attempt> {
    const isInDoubt = stands || step.isDoubtful
    if (!isInDoubt && !(answer.msg === SERVICE_FAULT && step.holds)) return { outcome: 'refused', answer }
    const held = await findHeld(step, tries)
    if (held || (guard && isRepetition(answer))) return doneAs(held || tries[0]!)
    return { outcome: isUnsettled(held, tries) ? 'unknown' : 'refused', answer }
  }

  async function readLoss(failure: RequestFailure): Promise<Attempt> {
    own.until = failure.fate === 'late' ? latest() : 0
    keep()
    if (!step.holds) return { outcome: 'unknown', failure }
    notice('') // "ask again" would be wrong advice
    const held = await masked('网络不稳，正在确认结果', () => findSoon(step, tries))
    if (held) memory.write()
    if (held) return doneAs(held)
    return { outcome: isUnsettled(held, tries) ? 'unknown' : 'refused', failure }
  }

  try {
    const identification = guard === true ? number : `${number}${guard}`
    const answer = await (guard ? step.send(identification) : (step.send as () => Promise<ApiResult>)())
    if (isEnded(answer)) return notSent({ answer })
    own.until = 0
    const result: Attempt = answer.code === 200 ? { outcome: 'done', answer } : await readRefusal(answer)
    if (result.outcome === 'unknown') keep()
    else memory.write()
    return result
  } catch (error) {
    const failure = error instanceof RequestFailure ? error : undefined
    if (failure && failure.fate !== 'unsent') return readLoss(failure)
    const result = notSent({ failure })
    if (!failure) throw error
    return result
  }
}
