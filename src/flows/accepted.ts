import { masked, notice } from '@/platform/feedback'
import { isEnded, type ApiResult } from '@/utils/request'

/**
 * The answer of a request that the back end accepts (code 200). A refusal shows the back end's text, a lost connection
 * the request client's: both give undefined, and the screen keeps what it shows. `maskText` '' asks without a mask.
 *
 *   const answer = await accepted(() => api.settlement.getDetail())
 *   if (answer) settlement.value = answer.data
 */
export async function accepted<T>(
  request: () => Promise<ApiResult<T> | undefined>,
  maskText = '加载中',
): Promise<ApiResult<T> | undefined> {
  const answer = await (maskText ? masked(maskText, request) : request()).catch(() => undefined)
  if (answer?.code === 200) return answer
  if (answer && !isEnded(answer)) void notice(answer.msg)
  return undefined
}
