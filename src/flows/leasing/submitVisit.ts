import { submitted, takeStep, type Step } from '@/flows/steps/takeStep'
import type { Id } from '@/records/codes'
import { EXECUTED } from '@/records/leasing/serviceWorkOrder'
import { hasReached, type OrderKind } from './orderProgress'

/**
 * Submits what has been recorded at a visit; `done` lets the sign-out follow, and not before, as a second tap would hit it.
 * After a lost answer `showStored` puts what the back end holds in the place of what has been entered.
 */
export async function submitVisit(
  kind: OrderKind,
  workOrderId: Id,
  {
    showStored,
    ...step
  }: Pick<Step, 'send' | 'maskText' | 'done'> & {
    showStored: () => void
  },
) {
  let isOwn = true
  await takeStep({
    ...step,
    about: `${kind}Visit/${workOrderId}`,
    holds: () => hasReached(kind, workOrderId, EXECUTED),
    text: submitted,
    stored: (isAnswered) => void (isOwn = isAnswered),
    async done() {
      await step.done?.()
      if (!isOwn) showStored()
    },
  })
}
