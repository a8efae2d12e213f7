import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { sameCode, type Id } from '@/records/codes'
import { BOOKED, SIGNED_OUT } from '@/records/leasing/serviceWorkOrder'

/** The lists of the orders that are to be carried out, and of those that are over. */
const LISTS = {
  adaptation: [api.taskExecute.getNoInfo, api.taskExecute.getSuccessInfo],
  configuration: [api.configTaskExecute.getNoInfo, api.configTaskExecute.getSuccessInfo],
  recycling: [api.recovery.getUnExecutionInfo, api.recovery.getExecutionInfo],
}

export type OrderKind = keyof typeof LISTS

/** How far an order is (`implStatus`), as the back end knows it: null for one in no list, undefined without an answer. */
export async function orderProgress(kind: OrderKind, workOrderId: Id): Promise<number | null | undefined> {
  // orders that are over need not say how far they are
  for (const [at, unsaid] of [BOOKED, SIGNED_OUT].entries()) {
    const answer = await accepted(LISTS[kind][at]!)
    if (!answer) return undefined
    const order = answer.data?.find((one) => sameCode(one.workOrderId, workOrderId))
    if (order) return Number(order.implStatus ?? unsaid)
  }
  return null
}

/** Whether an order has come so far. For `holds`, after an answer that never came. */
export async function hasReached(
  kind: OrderKind,
  workOrderId: Id,
  status: number,
): Promise<boolean | undefined> {
  const progress = await orderProgress(kind, workOrderId)
  return progress == null ? undefined : progress >= status
}
