import { dropRecordings, keepRecording, keptRecordings } from '@/platform/keptRecordings'
import type { Id } from '@/records/codes'
import { currentUser } from '@/utils/session'
import type { CrmVariant } from './variant'

/** The recordings of a home visit that the phone keeps until the service has them. Nobody but their user is offered them. */
export function orderRecordings({ routes }: CrmVariant, orderId: Id) {
  const [owner, subject] = [currentUser(), `${routes.followUp}/${orderId}`]
  return {
    keep: (custName = '') => keepRecording({ owner, subject, name: `${Date.now()}${custName}上门拜访.mp3` }),
    /** The newest first. */
    all: () => keptRecordings(owner, subject),
    drop: () => void dropRecordings(owner, subject).catch(console.warn),
  }
}
