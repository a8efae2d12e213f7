import { isEnded, type ApiResult } from '@/utils/request'

interface Submission<Stored> {
  send: () => Promise<ApiResult>
  /** What the back end holds now. */
  ask: () => Promise<ApiResult<Stored>>
  /** Whether these are the answers of the page; undefined when they do not tell. */
  isSent: (stored?: Stored) => boolean | undefined
}

/**
 * Answers take the place of the stored ones, so that they can be sent again after an answer that never came. The back end
 * is asked first: it may hold them already, name the rows that they replace, or say why nobody can answer any more.
 */
export function askingFirst<Stored>({ send, ask, isSent }: Submission<Stored>) {
  let isUnheard = false
  return {
    inDoubt: '还不知道答案是否已提交，离开可能会丢失',
    async holds() {
      const { code, data } = await ask()
      return code === 200 ? isSent(data) : undefined
    },
    async send(): Promise<ApiResult> {
      if (isUnheard) {
        const stored = await ask()
        if (stored.code !== 200 || isSent(stored.data)) return stored
      }
      const before = isUnheard
      isUnheard = true
      const answer = await send()
      isUnheard = before && isEnded(answer)
      return answer
    },
  }
}
