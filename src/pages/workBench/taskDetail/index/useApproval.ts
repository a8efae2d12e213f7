/*
 * Hands in an approval decision through the step that `useStep` returns, extended with `decide`.
 * The step's subject is derived from the task on screen, and its `holds` looks in the back end's
 * entries for the decision. `decide` builds the form once, reads the task afresh and sends only if
 * its `submitTime` is still the one shown.
 */
import { api } from '@/api'
import { asOfNow } from '@/flows/asOfNow'
import type { IsSent } from '@/flows/steps/subject'
import { useStep } from '@/flows/steps/useStep'
import { usePage } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import type { Id } from '@/records/codes'
import { ownEntry } from '@/records/tasks/approval'
import type { WorkbenchTask } from '@/records/tasks/workbenchTask'

/** The user's own decision about a task, as it was handed in last. */
export function useApproval(taskId: Id, task: () => WorkbenchTask | undefined) {
  const page = usePage()
  // A new `submitTime` gives a new `about`, so a task handed in again is another subject; without
  // one the key ends in a slash.
  const decision = ({ submitTime = '' }: WorkbenchTask) => ({
    about: `task/approve/${taskId}/${submitTime}`,
    async holds(isSent: IsSent) {
      const { code, data } = await api.workbenchTask.getTaskDetailById(taskId)
      // Undefined means that nothing could be learned, whereas false means that entries came and
      // none matched.
      if (code !== 200) return undefined
      return data?.approvalVoList?.some(({ infos = [] }) =>
        infos.some(({ infoId, approvalStatus, remark }) => isSent({ infoId, approvalStatus, remark })),
      )
    },
  })
  const step = useStep(() => {
    const shown = task()
    return shown && decision(shown)
  })

  return Object.assign(step, {
    /** Without an entry of the user's own the back end says what is wrong. */
    decide(approvalStatus: string, remark: string) {
      const own = ownEntry(task()?.approvalVoList, $storage.get('uid'))
      // These are the same three fields that `holds` passes to `isSent`; a field added to one
      // belongs in the other.
      const form = { infoId: own?.entry.infoId ?? '', approvalStatus, remark }
      const taskApprovalId = own?.taskApprovalId ?? ''
      return step.run({
        form,
        async send() {
          const now = await asOfNow(() => api.workbenchTask.getTaskDetailById(taskId))
          // A fresh read that gives nothing does not stop the approval, only a differing
          // `submitTime` does.
          return !now || now.submitTime === task()?.submitTime
            ? api.workbenchTask.approvalTask({ taskId, taskApprovalId, ...form })
            : { code: 0, msg: '该任务已重新提交，请查看后再审批' } // nobody approves what they have not seen
        },
        text: '提交成功',
        pause: 0,
        done: () => page.back(),
      })
    },
  })
}
