import { masked, notice } from '@/platform/feedback'
import { topPage, type PageEntry } from '@/platform/pages'
import { isEnded, RequestFailure, tellFault, type ApiResult } from '@/utils/request'

/** Done: the back end holds it. Refused: it does not, and the user knows why. Unknown: nobody can tell yet. */
export type Outcome = 'done' | 'refused' | 'unknown'

interface Step {
  send: () => Promise<ApiResult>
  /**
   * Whether the back end holds what `send` changes; undefined when that cannot be learnt now. Tell it by what the user
   * cannot change before the next try. Without it the step must be one that may be sent twice.
   */
  holds?: () => Promise<boolean | undefined>
  maskText?: string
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

/**
 * Every step that changes something at the back end. The page is covered while it runs; an answer that never came, and
 * a refusal of what has been done already, are settled by what the back end holds. The user reads why a step is not
 * done; the screen tells that it is, and offers it again where it stands.
 *
 *   const outcome = await carryOut({
 *     send: () => api.execute.submit(record),
 *     holds: async () => {
 *       const answer = await accepted(() => api.execute.findCareOrderById({ careOrderId }))
 *       return answer && Number(answer.data?.implStatus) >= SERVED
 *     },
 *   })
 *   if (outcome === 'done') …
 */
export function carryOut({ send, holds, maskText = '提交中' }: Step): Promise<Outcome> {
  const page = topPage()

  function unknown(): Outcome {
    const text = '网络不稳，还不知道是否成功。请到信号好的地方再试一次，不会重复'
    if (page === topPage()) notice(text, { ms: 5000 })
    return 'unknown'
  }

  async function settle(failure: RequestFailure): Promise<Outcome> {
    if (failure.fate === 'unsent') return 'refused'
    if (!holds) return 'unknown'
    if (page) doubtful.add(page)
    notice('') // "ask again" would be wrong advice
    const held = await masked('网络不稳，正在确认结果', () =>
      ask(holds, { again: true, late: failure.fate === 'late' }),
    )
    if (held === undefined) return unknown()
    if (!held) notice('网络不稳，没有成功，请再试一次')
    return held ? 'done' : 'refused'
  }

  return masked(maskText, async () => {
    if (holds && page && doubtful.has(page)) {
      const held = await ask(holds)
      if (held !== false) return held ? 'done' : unknown()
    }
    try {
      const answer = await send()
      if (answer.code === 200) return 'done'
      if (isEnded(answer)) return 'refused'
      if (holds && (await ask(holds))) return 'done'
      notice(answer.msg)
      return 'refused'
    } catch (error) {
      if (error instanceof RequestFailure) return settle(error)
      throw error
    }
  })
}
