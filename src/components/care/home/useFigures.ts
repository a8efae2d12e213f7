import { reactive } from 'vue'
import { accepted } from '@/flows/accepted'
import type { ApiResult } from '@/utils/request'

/**
 * What a home tells, in blocks that load one by one. What is refused or lost leaves its own block as it was; `nothing`
 * gives the empty ones.
 */
export function useFigures<Figures extends object>(nothing: () => Figures) {
  const figures = reactive(nothing()) as Figures

  async function fill<Block extends keyof Figures>(
    block: Block,
    request: () => Promise<ApiResult<Figures[Block]>>,
  ) {
    const answer = await accepted(request)
    if (answer) figures[block] = answer.data ?? nothing()[block]
  }

  return { figures, fill }
}
