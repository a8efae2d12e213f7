import { submitted, takeStep, type Step } from '@/flows/steps/takeStep'
import type { Id } from '@/records/codes'
import { EXECUTED } from '@/records/leasing/serviceWorkOrder'
import { hasReached, type OrderKind } from './hasReached'

/**
 * Submits what has been recorded at a visit: `close` ends its changes. After a lost answer `showStored` puts what the back
 * end holds in the place of what has been entered.
 */
export const submitVisit = (
  kind: OrderKind,
  workOrderId: Id,
  {
    close,
    showStored,
    ...step
  }: Pick<Step, 'send' | 'maskText'> & Record<'close' | 'showStored', () => void>,
) =>
  takeStep({
    ...step,
    about: `${kind}Visit/${workOrderId}`,
    holds: () => hasReached(kind, workOrderId, EXECUTED),
    text: submitted,
    stored(isAnswered) {
      close()
      if (!isAnswered) showStored()
    },
    done: () => {}, // the button stays busy until the user has read so: the sign-out takes its place
  })
