/*
 * Turns stored tasks into the records that the application receives. showTask drops the fields
 * that only the back end uses and adds who must approve next; taskDetail builds on it, puts the
 * approval levels back and adds follow-ups where the task counts them.
 */
import type { WorkbenchTask } from '../../src/records/tasks/workbenchTask.ts'
import type { World } from '../core.ts'
import { followBook } from '../followUps/book.ts'
import { person } from './book.ts'
import type { Task } from './tables.ts'

/**
 * The first level in one of these states is the current one; its entries still at '10' are those
 * being waited for.
 */
const isBegun = ({ approvalStatus }: { approvalStatus: unknown }) =>
  ['10', '20'].includes(String(approvalStatus))

/** Who has to decide now. */
const nextApprovers = ({ approvalVoList }: Task) =>
  approvalVoList
    .find(isBegun)
    ?.infos.filter(({ approvalStatus }) => approvalStatus === '10')
    .map(({ approvalUserName }) => ({ approvalUserName })) ?? []

/** A task as lists show it. */
export function showTask(task: Task): WorkbenchTask {
  const { publisherId: _by, deadline: _until, settledAt: _at, approvalVoList: _levels, ...record } = task
  const approvalInfos = task.status === '30' ? nextApprovers(task) : undefined
  // Two approvers A and B give 待A、B审核. Outside status '30' names is undefined, and so is
  // reviewStatus.
  const names = approvalInfos?.map(({ approvalUserName }) => approvalUserName).join('、')
  return {
    ...record,
    submitPerson: task.executorName,
    approvalInfos,
    reviewStatus: names && `待${names}审核`,
  }
}

/** The same with its approval, and with the follow-ups that were made for it. */
export function taskDetail(world: World, task: Task): WorkbenchTask {
  const { approvalVoList, achievementType, taskId, executorId } = task
  // Undefined means that the task does not count follow-ups; an empty list means that none were
  // made yet.
  const taskFollows =
    achievementType === '30'
      ? world
          .use(followBook)
          .of(person(executorId)!)
          .filter((follow) => String(follow.taskId) === taskId)
          .map(({ checker: _checker, spot: _spot, ...record }) => record)
      : undefined
  return { ...showTask(task), approvalVoList, taskFollows }
}
