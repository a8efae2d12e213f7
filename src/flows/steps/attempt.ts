import { liftMasks, masked, notice } from '@/platform/feedback'
import { ask, topPage, type Question } from '@/platform/pages'
import type { Try } from '@/records/doubt'
import { formatDate, parseDate } from '@/utils/date'
import { compare, printsOf } from '@/utils/fingerprint'
import { isEnded, RequestFailure, SERVICE_FAULT, type ApiResult } from '@/utils/request'
import { doubtAbout } from './doubts'
import { look, lookSoon, settleDoubt, type Finding, type Subject } from './subject'

/** Done: the back end holds it. Refused: it does not, and the user knows why. Unknown: nobody can tell yet. */
export type Outcome = 'done' | 'refused' | 'unknown'

export interface Sending extends Subject {
  /** What is sent, under the names that `isSent` uses; nothing where there can be only one such record. */
  form?: object
  /** By what `holds` looks it up, where a page that opens anew would not know it any more: kept in clear. */
  clue?: string
  send: (operIdentification: string | number) => Promise<ApiResult>
  /**
   * The request carries an `operIdentification`, which `send` gets: a number, with this text behind it. It stays the same
   * while the step is in doubt.
   */
  guard?: true | string
  /** For a step without a name: the answer to the last try was lost. */
  isDoubtful?: boolean
}

export interface Attempt {
  outcome: Outcome
  answer?: ApiResult
  failure?: RequestFailure
}

const LIMIT = 100_000_000
/** 1 to 99,999,999: the back end takes 0 for none. */
const drawNumber = () => 1 + Math.floor(Math.random() * (LIMIT - 1))

/** What a back end may say of a number that it has taken before. */
const isRepetition = ({ msg = '' }: ApiResult) => /^请勿重复(提交|请求|操作)/.test(msg)

/** So long the back end can still be at a request that the phone has given up, or whose line has broken. */
const STILL_AT_IT = { late: 60_000, lost: 5000, unsent: 0 }

async function agrees(question: Question): Promise<boolean> {
  const cover = liftMasks()
  const answer = await ask(topPage()!, question)
  cover()
  return answer
}

const clock = (time: Date | number) => formatDate(new Date(time), 'M月d日 HH:mm')

/** Nobody can tell: the user decides. */
function agreesToRepeat({ twin }: Finding, shownIn?: string) {
  const made = parseDate(twin)
  const seen = made ? `${clock(made)}有一条相同的记录。` : shownIn ? `可以先到“${shownIn}”查看。` : ''
  return agrees({
    message: `还不知道上一次是否提交成功。${seen}现在再提交，可能会重复。`,
    confirm: '仍然提交',
    cancel: '稍后再试',
    warn: true,
  })
}

const wantsAnother = ({ at }: Try) =>
  agrees({
    message: `上一次已经提交成功（${clock(at)}）。现在填写的也要提交吗？`,
    confirm: '提交',
    cancel: '不提交',
  })

/** What `takeStep` does under its cover, for flows that tell the user in their own way. */
export async function attempt(step: Sending): Promise<Attempt> {
  const { about, form = {}, clue, guard } = step
  const memory = doubtAbout(about)

  /** The back end holds a try whose answer was lost; the form can have been changed since. */
  async function doneAs(held: Try): Promise<Attempt> {
    memory.write()
    const isChanged = !compare(held.sent, form)
    return isChanged && (await wantsAnother(held)) ? attempt(step) : { outcome: 'done' }
  }

  const earlier = await settleDoubt(step)
  if (earlier?.held) return doneAs(earlier.held)
  if (earlier?.isOpen && !(await agreesToRepeat(earlier, step.shownIn))) return { outcome: 'unknown' }

  const doubt = memory.read()
  const own: Try = { at: Date.now(), sent: printsOf(form), until: Date.now() + STILL_AT_IT.late, clue }
  const tries = [...(doubt?.tries ?? []), own]
  const number = doubt?.number || drawNumber()
  const keep = () => memory.write({ number, tries })
  keep() // before it goes out: the phone can end the application at any moment

  /** Nothing has come of this try: what was in doubt before still is. */
  function notSent(why: Omit<Attempt, 'outcome'>): Attempt {
    memory.write(doubt)
    return { outcome: doubt ? 'unknown' : 'refused', ...why }
  }

  /** A refusal is believed. After a lost answer it can mean that the earlier try is done. */
  async function readRefusal(answer: ApiResult): Promise<Attempt> {
    if (!doubt && !step.isDoubtful) return notSent({ answer })
    const lost = doubt?.tries ?? [own]
    const { held, isOpen } = await look(step, lost)
    if (held || (guard && isRepetition(answer))) return doneAs(held ?? lost[0]!)
    memory.write(isOpen ? doubt : undefined)
    return { outcome: isOpen ? 'unknown' : 'refused', answer }
  }

  async function readLoss(why: Omit<Attempt, 'outcome'>): Promise<Attempt> {
    own.until = why.failure ? Date.now() + STILL_AT_IT[why.failure.fate] : 0
    keep()
    if (!step.holds) return { outcome: 'unknown', ...why }
    notice('') // what has become of it is told below
    const { held, isOpen } = await masked('网络不稳，正在确认结果', () => lookSoon(step, tries))
    if (held) return doneAs(held)
    if (!isOpen) memory.write()
    return { outcome: isOpen ? 'unknown' : 'refused', ...why }
  }

  try {
    const identification = guard === true ? number : `${number}${guard}`
    const answer = await (guard ? step.send(identification) : (step.send as () => Promise<ApiResult>)())
    if (isEnded(answer)) return notSent({ answer })
    if (answer.msg === SERVICE_FAULT) return await readLoss({ answer })
    if (answer.code !== 200) return await readRefusal(answer)
    memory.write()
    return { outcome: 'done', answer }
  } catch (error) {
    const failure = error instanceof RequestFailure ? error : undefined
    if (failure && failure.fate !== 'unsent') return readLoss({ failure })
    const result = notSent({ failure })
    if (!failure) throw error
    return result
  }
}
