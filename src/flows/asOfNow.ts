import { quietly, type ApiResult } from '@/utils/request'

const PATIENCE = 1000

/**
 * What the back end holds of a record by now, for a step that sends the whole record back: colleagues may have changed it
 * since it was loaded. The step goes out after a second at most, and then without this.
 */
export async function asOfNow<T>(ask: () => Promise<ApiResult<T>>): Promise<T | undefined> {
  const late = new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE))
  const answer = await Promise.race([quietly(ask).catch(() => undefined), late])
  return answer?.code === 200 ? answer.data : undefined
}
