import { api } from '@/api'
import { listTells } from '@/flows/listTells'
import { sameCode, type Id } from '@/records/codes'

/** The lists of the orders that are to be carried out, and of those that are over. */
const LISTS = {
  adaptation: [api.taskExecute.getNoInfo, api.taskExecute.getSuccessInfo],
  configuration: [api.configTaskExecute.getNoInfo, api.configTaskExecute.getSuccessInfo],
  recycling: [api.recovery.getUnExecutionInfo, api.recovery.getExecutionInfo],
} as const

export type OrderKind = keyof typeof LISTS

/** Whether an order has come so far (`implStatus`). For `holds`, after an answer that never came. */
export async function hasReached(
  kind: OrderKind,
  workOrderId: Id,
  status: number,
): Promise<boolean | undefined> {
  const [open, over] = LISTS[kind]
  const isIt = (one: { workOrderId: Id }) => sameCode(one.workOrderId, workOrderId)
  const order = await listTells(open(), (orders) => orders.find(isIt) ?? null)
  if (order) return order.implStatus === undefined ? undefined : Number(order.implStatus) >= status
  // one that is over need not say how far it is; one in no list may be anywhere
  return (order === null && (await listTells(over(), (orders) => orders.some(isIt)))) || undefined
}
