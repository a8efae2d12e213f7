import { timeText } from '../core.ts'
import type { Task } from './tables.ts'

/** What happens to a task, now or at a moment that a sample names. */

export const settle = (task: Task, status: string, rewardPoints: number, settledAt: string) =>
  void Object.assign(task, { status, rewardPoints, settledAt })

/** What a task is worth that has been approved: when it was handed in decides. */
const earned = ({
  submitTime = '',
  endTime,
  ontimeRewardPoints,
  overtimePointsType,
  overtimePoints,
}: Task) =>
  submitTime <= endTime
    ? Number(ontimeRewardPoints)
    : Number(overtimePoints) * (overtimePointsType === '10' ? 1 : -1)

/** The next level that has approvers begins; after the last one the task is done. */
function goOn(task: Task, now: string) {
  for (const level of task.approvalVoList) {
    if (level.approvalStatus !== '00') continue
    level.approvalStatus = level.infos.length ? '10' : '-1'
    level.infos.forEach((entry) => (entry.approvalStatus = '10'))
    if (level.infos.length) return
  }
  settle(task, '40', earned(task), now)
}

/** Handed in, for the first time or again: the approval begins anew. */
export function submit(task: Task, remark: string, now = timeText()) {
  Object.assign(task, { status: '30', remark, submitTime: now })
  for (const level of task.approvalVoList) {
    level.approvalStatus = '00'
    level.infos = level.infos.map(({ approvalTime: _time, remark: _reason, ...entry }) => ({
      ...entry,
      approvalStatus: '00',
    }))
  }
  goOn(task, now)
}

/** Answers why it cannot be, or nothing. */
export function decide(
  task: Task,
  uid: string,
  passes: boolean,
  remark = '',
  now = timeText(),
): string | undefined {
  const level = task.approvalVoList.find(({ approvalStatus }) =>
    ['10', '20'].includes(String(approvalStatus)),
  )
  const entry = level?.infos.find((one) => one.approvalUserId === uid && one.approvalStatus === '10')
  if (task.status !== '30' || !level || !entry) return '该任务不需要您审批，或已审批'
  Object.assign(entry, { approvalStatus: passes ? '30' : '40', approvalTime: now, remark })
  if (!passes) {
    level.approvalStatus = '40'
    task.status = '31'
    return
  }
  const others = level.infos.filter(({ approvalStatus }) => approvalStatus === '10')
  if (others.length && level.approvalType === '10') return void (level.approvalStatus = '20')
  others.forEach((one) => (one.approvalStatus = '00')) // one has decided for all
  level.approvalStatus = '30'
  goOn(task, now)
}

export function close(task: Task, closeReason: string, now = timeText()) {
  task.closeReason = closeReason
  settle(task, '01', 0, now)
}
