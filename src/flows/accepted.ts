import { tellFailure } from '@/platform/feedback'
import { isEnded, tellFault, type ApiResult } from '@/utils/request'
import { afterLogin } from './afterLogin'

/**
 * The answer of a load that the back end accepts (code 200). A refusal shows the back end's text, a lost connection
 * the request client's: both give undefined, and the screen keeps what it shows. Nothing covers the page meanwhile: who
 * looks at it can leave it. What changes something goes through `takeStep`.
 *
 *   const answer = await accepted(() => api.settlement.getDetail())
 *   if (answer) settlement.value = answer.data
 */
export async function accepted<T>(
  request: () => Promise<ApiResult<T> | undefined>,
): Promise<ApiResult<T> | undefined> {
  const answer = await afterLogin(request).catch(tellFault)
  if (answer?.code === 200) return answer
  if (answer && !isEnded(answer)) tellFailure(answer.msg)
  return undefined
}
