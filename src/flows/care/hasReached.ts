import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import type { Id } from '@/records/codes'

/** Whether a long-term-care order has come so far (`implStatus`). For `holds`, after an answer that never came. */
export async function hasReached(careOrderId: Id, status: number): Promise<boolean | undefined> {
  const answer = await accepted(() => api.execute.findCareOrderById({ careOrderId }))
  const implStatus = answer?.data?.implStatus
  return implStatus === undefined ? undefined : Number(implStatus) >= status
}
