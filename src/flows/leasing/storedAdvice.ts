import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import type { Id } from '@/records/codes'
import { advisedIn } from '@/records/leasing/adaptAdvice'

/** What the back end holds of an order's advice, to compare with `advised` of `useAdvice`; undefined without an answer. */
export async function storedAdvice(workOrderId: Id): Promise<string[] | undefined> {
  const answer = await accepted(() => api.executeInfo.getAdaptAdviceList({ workOrderId }))
  return answer && advisedIn([...(answer.data?.buy ?? []), ...(answer.data?.lease ?? [])])
}
