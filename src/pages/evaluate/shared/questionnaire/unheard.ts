import type { ApiResult } from '@/utils/request'

interface Submission {
  send: () => Promise<ApiResult>
  /** Whether the back end holds the answers of the page. */
  holds: () => Promise<boolean | undefined>
}

/**
 * Answers take the place of the stored ones, so that they can be sent again while nobody knows what has become of them.
 * The back end is asked first: it may hold them already.
 */
export function askingFirst({ send, holds }: Submission): Submission {
  let isUnheard = false
  return {
    holds,
    async send() {
      if (isUnheard && (await holds())) return { code: 200 }
      isUnheard = true
      const answer = await send()
      isUnheard = false
      return answer
    },
  }
}
