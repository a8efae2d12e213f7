import { isEnded, type ApiResult } from '@/utils/request'

interface Submission {
  send: () => Promise<ApiResult>
  /** Whether the back end holds the answers of the page. */
  holds: () => Promise<boolean | undefined>
}

const UNKNOWN = { code: 500, msg: '还不知道上一次是否提交成功，请稍后再试' }

/**
 * Answers take the place of the stored ones, so that they can be sent again after an answer that never came. The back end
 * is asked first: it may hold them already, or name the rows that they replace.
 */
export function askingFirst({ send, holds }: Submission): Submission {
  let isUnheard = false
  return {
    holds,
    async send() {
      const held = isUnheard ? await holds() : false
      if (held !== false) return held ? { code: 200 } : UNKNOWN
      const before = isUnheard
      isUnheard = true
      const answer = await send()
      isUnheard = before && isEnded(answer)
      return answer
    },
  }
}
