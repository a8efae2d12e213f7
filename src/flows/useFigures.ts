import { reactive } from 'vue'
import { accepted } from '@/flows/accepted'
import { unlessOvertaken } from '@/flows/afterLogin'
import type { ApiResult } from '@/utils/request'

/**
 * What a home tells, in blocks that load one by one. What is refused or lost leaves its own block as it was; `nothing`
 * gives the blocks before they are known, `again` asks for those that are `lost`.
 */
export function useFigures<Figures extends object>(nothing: () => Figures) {
  const figures = reactive(nothing()) as Figures

  /** The newest question for each block. */
  const asked: Partial<Record<keyof Figures, object>> = {}
  /** Blocks that did not come, each with another try. */
  const lost = reactive(new Map<unknown, () => void>())

  async function fill<Block extends keyof Figures>(
    block: Block,
    request: () => Promise<ApiResult<Figures[Block]>>,
    /** What an answer without anything in it tells. */
    none = nothing()[block],
  ) {
    const own = (asked[block] = {})
    const isNewest = () => asked[block] === own
    lost.delete(block)
    const answer = await unlessOvertaken(isNewest, () => accepted(request))
    if (!isNewest()) return
    if (answer) figures[block] = answer.data ?? none
    else lost.set(block, () => void fill(block, request, none))
  }

  const again = () => [...lost.values()].forEach((attempt) => attempt())

  /** For figures of something else: the old ones would pass for them while they load, or fail to. */
  const clear = () => void Object.assign(figures, nothing())

  return { figures, fill, clear, lost, again }
}
