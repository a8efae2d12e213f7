import { masked, notice } from '@/platform/feedback'
import { topPage, type PageEntry } from '@/platform/pages'
import { isEnded, RequestFailure, tellFault, type ApiResult } from '@/utils/request'

/** Done: the back end holds it. Refused: it does not, and the user knows why. Unknown: nobody can tell yet. */
export type Outcome = 'done' | 'refused' | 'unknown'

export interface Step {
  send: () => Promise<ApiResult>
  /**
   * Whether the back end holds what `send` changes; undefined when that cannot be learnt now. Tell it by what the user
   * cannot change before the next try. Without it the step must be one that may be sent twice.
   */
  holds?: () => Promise<boolean | undefined>
  /** What `holds` sees can also be somebody else's doing, such as that something has gone: a refusal is believed then. */
  byAnyone?: boolean
}

/** After no answer the next step on the page asks before it sends. */
const doubtful = new WeakSet<PageEntry>()

/** Pauses before the back end is asked: what ran out of time may still arrive, and the line may come back. */
const PAUSES = [0, 2000, 4000]

async function ask(holds: NonNullable<Step['holds']>, { again = false, late = false } = {}) {
  let held: boolean | undefined
  for (const pause of again ? PAUSES : [0]) {
    await new Promise((resolve) => setTimeout(resolve, pause))
    held = await holds().catch(tellFault)
    if (held || (held === false && !late)) break
  }
  return held
}

interface Attempt {
  outcome: Outcome
  /** None when the outcome comes from what the back end holds. */
  answer?: ApiResult
  failure?: RequestFailure
}

/** What `carryOut` does under its cover, for flows that tell the user in their own way. */
export async function attempt(
  { send, holds, byAnyone }: Step,
  mayBeDone: (refusal: ApiResult) => boolean = () => true,
): Promise<Attempt> {
  const page = topPage()
  const isDoubtful = page && doubtful.has(page)
  if (holds && isDoubtful) {
    const held = await ask(holds)
    if (held !== false) return { outcome: held ? 'done' : 'unknown' }
  }

  let failure: RequestFailure
  try {
    const answer = await send()
    if (answer.code === 200) return { outcome: 'done', answer }
    const isDone = holds && !byAnyone && !isEnded(answer) && mayBeDone(answer) && (await ask(holds))
    return isDone ? { outcome: 'done' } : { outcome: 'refused', answer }
  } catch (error) {
    if (!(error instanceof RequestFailure)) throw error
    failure = error
  }

  if (failure.fate === 'unsent') return { outcome: 'refused', failure }
  if (!holds) return { outcome: 'unknown', failure }
  if (page) doubtful.add(page)
  notice('') // "ask again" would be wrong advice
  const held = await masked('网络不稳，正在确认结果', () =>
    ask(holds, { again: true, late: failure.fate === 'late' }),
  )
  if (held && page && !isDoubtful) doubtful.delete(page)
  if (held) return { outcome: 'done' }
  return { outcome: held === false ? 'refused' : 'unknown', failure }
}

/**
 * Every step that changes something at the back end. The page is covered while it runs; an answer that never came, and
 * a refusal of what has been done already, are settled by what the back end holds. The user reads why a step is not
 * done; the screen tells that it is, and offers it again where it stands.
 *
 *   const outcome = await carryOut({
 *     send: () => api.execute.submit(record),
 *     async holds() {
 *       const answer = await accepted(() => api.execute.findCareOrderById({ careOrderId }))
 *       return answer && Number(answer.data?.implStatus) >= SERVED
 *     },
 *   })
 *   if (outcome === 'done') …
 */
export async function carryOut({
  maskText = '提交中',
  ...step
}: Step & { maskText?: string }): Promise<Outcome> {
  const page = topPage()
  const { outcome, answer, failure } = await masked(maskText, () => attempt(step))
  if (outcome === 'done' || page !== topPage()) return outcome
  if (answer) {
    if (!isEnded(answer)) notice(answer.msg)
  } else if (step.holds && failure?.fate !== 'unsent') {
    if (outcome === 'refused') notice('网络不稳，没有成功，请再试一次')
    else notice('网络不稳，还不知道是否成功。请到信号好的地方再试一次，不会重复', { ms: 5000 })
  }
  return outcome
}
