import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { progressOf, type CareOrder } from '@/records/care/careOrder'
import type { Id } from '@/records/codes'
import type { ApiResult } from '@/utils/request'

const reachedBy =
  (ask: (order: { careOrderId: Id }) => Promise<ApiResult<CareOrder>>) =>
  async (careOrderId: Id, status: number): Promise<boolean | undefined> => {
    const answer = await accepted(() => ask({ careOrderId }))
    const progress = progressOf(answer?.data ?? {})
    return progress === undefined ? undefined : progress >= status
  }

/** Whether a nursing visit has come so far (`implStatus`). For `holds`, after an answer that never came. */
export const hasReached = reachedBy(api.execute.findCareOrderById)

/** The same of a training visit, which has a record of its own. */
export const hasTrainingReached = reachedBy(api.execusInfo.custDetailByOrderId)
