import { api } from '@/api'
import { storedFiles } from '@/flows/storedFiles'
import { usePhotoQueue } from '@/flows/usePhotoQueue'
import type { WorkbenchTask } from '@/records/tasks/workbenchTask'

/** The files of a task, in the one group `files`. They are stored as they are chosen, not with the submission. */
export function useAttachments(task: () => WorkbenchTask | undefined) {
  return usePhotoQueue(['files'], {
    ...storedFiles,
    remove: api.executeInfo.deletePhoto,
    refuse: () => (task()?.attachmentId ? undefined : '任务没有附件目录，暂时不能上传'),
  })
}
