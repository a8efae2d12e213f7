import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import type { Id } from '@/records/codes'
import { handedOver, leaseLine } from '@/records/leasing/handOver'
import { listChecked } from '@/records/leasing/productCard'

/** What the back end holds of a hand-over, to compare with what was sent; undefined without an answer. */
export async function storedHandOver(workOrderId: Id) {
  const answer = await accepted(() => api.configExecuteInfo.getCard(workOrderId))
  const { evaluateScore, allos } = answer?.data ?? {}
  const [cards = [], units = []] = [allos?.buy?.map(listChecked), allos?.lease?.map(leaseLine)]
  return answer && { evaluateScore, handedOver: handedOver(cards, units) }
}
