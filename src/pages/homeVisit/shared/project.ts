import { $storage } from '@/platform/storage'
import type { Id } from '@/records/codes'

let shown: Id = ''

/** The project that the home shows. The phone keeps it only where the user has chosen it. */
export const shownProject = (): Id => shown || ($storage.get('projectId') ?? '')

export const showProject = (projectId: Id) => void (shown = projectId)
