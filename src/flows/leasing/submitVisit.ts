import { takeStep, type Step } from '@/flows/steps/takeStep'
import { yieldToQuicker } from '@/flows/steps/yieldToQuicker'
import type { Id } from '@/records/codes'
import { EXECUTED } from '@/records/leasing/serviceWorkOrder'
import { hasReached, holdsRecord, type OrderKind } from './orderProgress'

/**
 * Submits what has been recorded at a visit; `done` lets the sign-out follow, and not before, as a second tap would hit it.
 * `loadRecord` gives what the back end holds, under the names of `form`. Where that is another phone's record, `showStored`
 * puts it in the place of what has been entered.
 */
export async function submitVisit(
  kind: OrderKind,
  workOrderId: Id,
  {
    loadRecord,
    showStored,
    ...step
  }: Pick<Step, 'form' | 'send' | 'maskText' | 'done'> & {
    loadRecord: () => Promise<object | undefined>
    showStored: () => void
  },
) {
  const outcome = await takeStep({
    ...step,
    about: `${kind}Visit/${workOrderId}`,
    holds: (isSent) => holdsRecord(kind, workOrderId, isSent, loadRecord),
    text: '提交成功',
    stored: (isAsSent) => isAsSent || showStored(),
  })
  if (outcome === 'refused') await yieldToQuicker(hasReached(kind, workOrderId, EXECUTED), showStored)
}
