import { api } from '@/api'
import { useStep } from '@/flows/steps/useStep'
import { usePage } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import type { Id } from '@/records/codes'
import { ownEntry, type ApprovalLevel } from '@/records/tasks/approval'

/** The user's own decision about a task. */
export function useApproval(taskId: Id, levels: () => ApprovalLevel[] | undefined) {
  const page = usePage()
  const step = useStep({
    about: `task/approve/${taskId}`,
    async holds(isSent) {
      const { code, data } = await api.workbenchTask.getTaskDetailById(taskId)
      if (code !== 200 || !data) return undefined
      return (data.approvalVoList ?? []).some(({ infos = [] }) =>
        infos.some(({ infoId, approvalStatus }) => isSent({ infoId, approvalStatus })),
      )
    },
  })

  return Object.assign(step, {
    /** Without an entry of the user's own the back end says what is wrong. */
    decide(approvalStatus: string, remark: string) {
      const own = ownEntry(levels(), $storage.get('uid'))
      const form = { infoId: own?.entry.infoId ?? '', approvalStatus, remark }
      const taskApprovalId = own?.taskApprovalId ?? ''
      return step.run({
        form,
        send: () => api.workbenchTask.approvalTask({ taskId, taskApprovalId, ...form }),
        text: '提交成功',
        pause: 0,
        done: () => page.back(),
      })
    },
  })
}
