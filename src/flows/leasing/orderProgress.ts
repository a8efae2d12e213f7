import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import type { IsSent } from '@/flows/steps/subject'
import { sameCode, type Id } from '@/records/codes'
import { BOOKED, EXECUTED, SIGNED_OUT } from '@/records/leasing/serviceWorkOrder'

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

/**
 * Whether an order has been submitted as it was sent, and not by another phone with another record. For `holds`; `load`
 * gives what the record tells, under the names of `form`.
 */
export async function holdsRecord(
  kind: OrderKind,
  workOrderId: Id,
  isSent: IsSent,
  load: () => Promise<object | undefined>,
): Promise<boolean | undefined> {
  const isExecuted = await hasReached(kind, workOrderId, EXECUTED)
  if (!isExecuted) return isExecuted
  const record = await load()
  return record && isSent(record)
}
