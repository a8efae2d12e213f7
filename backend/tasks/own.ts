/*
 * Serves the tasks a user has to do, has handed in or must decide, and the points they brought.
 * Lists filter the book's current tasks by a condition and page the result. Requests about one
 * task first find it and check that the user takes part in it; the handler then checks role and
 * status before changing the task in place. Since reading the book also settles what is overdue,
 * these checks see the status of this moment.
 */
import { fail, missing, ok, paged, type Area, type Call } from '../core.ts'
import { fileStore } from '../files.ts'
import { taskBook } from './book.ts'
import { close, decide, submit } from './events.ts'
import type { Task } from './tables.ts'
import { isWithin, leads, pointsOf, type Period } from './team.ts'
import { showTask, taskDetail } from './views.ts'

type Body = Period & {
  taskId?: unknown
  taskType?: string
  pageNum?: number
  pageSize?: number
}

/** What somebody has to do, has done and has to decide. */
export const ownTasks: Area = (world) => {
  const book = world.use(taskBook)

  // A missing or empty type keeps all tasks.
  const ofType = ({ taskType }: Body, tasks: Task[]) =>
    tasks.filter((task) => !taskType || task.taskType === taskType)
  // `choose` gets the raw request body as its third argument. Typing it as `never` lets each
  // condition declare the fields it expects, but nothing verifies them at run time.
  const list =
    (choose: (task: Task, uid: string, body: never) => boolean) =>
    ({ user, body }: Call) =>
      paged(
        ofType(body, book.all())
          .filter((task) => choose(task, user.uid, body))
          .map(showTask),
        body,
      )

  const isOwn = (status: string) => (task: Task, uid: string) =>
    task.executorId === uid && task.status === status
  // Only the level now being decided has entries at '10', so approvers of later levels see nothing
  // yet. The status is needed too: after a rejection, colleagues on that level keep their '10'
  // while the task is '31'.
  const isAwaitedFrom = ({ status, approvalVoList }: Task, uid: string) =>
    status === '30' &&
    approvalVoList.some(({ infos }) =>
      infos.some(({ approvalUserId, approvalStatus }) => approvalUserId === uid && approvalStatus === '10'),
    )
  // `submit` removes the approval times, so a decision leaves this list once the task is handed in
  // again.
  const hasDecided = ({ approvalVoList }: Task, uid: string, period: Period) =>
    approvalVoList.some(({ infos }) =>
      infos.some(
        ({ approvalUserId, approvalTime }) => approvalUserId === uid && isWithin(approvalTime, period),
      ),
    )
  const settledIn = (status: string) => (task: Task, uid: string, period: Period) =>
    isOwn(status)(task, uid) && isWithin(task.settledAt, period)

  const onTask =
    (answer: (task: Task, call: Call) => unknown) =>
    (call: Call): unknown => {
      const { user, body, query } = call
      // The id may come in the body or the query, as number or text. If it is in neither, the text
      // 'undefined' is looked for.
      const taskId = String((body as Body)?.taskId ?? query.taskId)
      const task = book.all().find((one) => one.taskId === taskId)
      // Approvers of every level count, even before their turn. This proves only that the user has
      // some part in the task; handlers must check for the particular role.
      const takesPart =
        task &&
        (task.executorId === user.uid ||
          task.publisherId === user.uid ||
          leads(user, task.executorId) ||
          task.approvalVoList.some(({ infos }) =>
            infos.some(({ approvalUserId }) => approvalUserId === user.uid),
          ))
      // A task of strangers gets the same answer as one that does not exist.
      return takesPart ? answer(task, call) : fail('任务不存在')
    }

  const handIn = (...from: string[]) =>
    onTask((task, { user, body }) => {
      // Tasks of type '20' are settled by their counted figures and cannot be handed in.
      if (task.executorId !== user.uid || task.taskType !== '10') return fail('这不是您的提交类任务')
      // Past its deadline an open task has already become '00' in `book.all()`, so it is refused
      // here.
      if (!from.includes(task.status)) return fail('任务状态已变化，不能提交')
      if (task.attachmentRequired === '1' && !world.use(fileStore).group(task.attachmentId).length)
        return fail('请上传附件后再提交')
      // Approval starts from the first level again, even if some had passed. Without any approvers
      // the task becomes '40' at once and earns its points.
      submit(task, (body as { remark?: string }).remark ?? '')
      return ok()
    })

  return {
    'GET /crm/workbenchTask/statisticsTaskCount': ({ user }) => {
      const count = (choose: (task: Task, uid: string) => boolean) =>
        book.all().filter((task) => choose(task, user.uid)).length
      return ok({
        toCompletedCount: count(isOwn('10')),
        toApprovalCount: count(isAwaitedFrom),
        rejectedCount: count(isOwn('31')),
      })
    },
    'POST /crm/workbenchTask/unCompletedTask': list(isOwn('10')),
    'POST /crm/workbenchTask/rejected': list(isOwn('31')),
    'POST /crm/workbenchTask/toApproval': list((task, uid, { approvalType }: { approvalType: string }) =>
      (approvalType === '20' ? isOwn('30') : isAwaitedFrom)(task, uid),
    ),

    'POST /crm/workbenchTask/toCreat': ({ user, body }) => {
      const { startTime, endTime } = body as { startTime: string; endTime: string }
      // These tasks are not in the book yet, so they bypass `list` and `showTask`.
      const page = paged(book.toCome(user.uid, startTime, endTime), body)
      return ok(page.rows, { total: page.total })
    },
    /** Handed in or reached on these days; what the user has decided about is done too. */
    'POST /crm/workbenchTask/doneTasks': list(
      (task, uid, period) =>
        (task.executorId === uid &&
          ['30', '31', '40'].includes(task.status) &&
          isWithin(task.submitTime, period)) ||
        hasDecided(task, uid, period),
    ),
    'POST /crm/workbenchTask/closeTasks': list(settledIn('00')),
    'POST /crm/workbenchTask/manualCloseTasks': list(settledIn('01')),

    'POST /crm/workbenchTask/detailById': onTask((task) => ok(taskDetail(world, task))),
    'POST /crm/workbenchTask/submitTask': handIn('10'),
    'POST /crm/workbenchTask/reSubmitTask': handIn('30', '31'),
    'POST /crm/workbenchTask/approval': onTask((task, { user, body }) => {
      const { approvalStatus, remark } = body as { approvalStatus: string; remark: string }
      // Only a rejection needs a reason, and blanks alone are not one.
      const lack = missing(
        [['30', '40'].includes(approvalStatus), '请选择审批结果'],
        [approvalStatus === '30' || remark?.trim(), '请输入驳回理由'],
      )
      // `??` keeps `decide` from running while something is lacking. `decide` changes the task
      // itself and returns a text only when it refuses.
      const refusal = lack ?? decide(task, user.uid, approvalStatus === '30', remark)
      return refusal ? fail(refusal) : ok()
    }),
    'POST /crm/workbenchTask/closeTask': onTask((task, { user, body }) => {
      const { closeReason } = body as { closeReason?: string }
      if (!closeReason) return fail('请输入关闭任务理由')
      // `onTask` also lets publishers, leaders and approvers through, hence the check for the
      // executor. Work handed in or rejected can no longer be closed.
      if (task.executorId !== user.uid || task.status !== '10' || task.closable !== '1')
        return fail('该任务不能关闭')
      close(task, closeReason)
      return ok()
    }),

    'POST /crm/workbenchTask/statisticsScore': ({ user, body }) =>
      ok(
        pointsOf(book.all().filter((task) => task.executorId === user.uid && isWithin(task.settledAt, body))),
      ),
    'POST /crm/workbenchTask/scoreDetail': ({ user, body }) => {
      const { rewardType } = body as { rewardType?: string | null }
      // '20' asks for losses and any other type for gains; tasks worth 0 points appear only when
      // no type is given.
      const isWanted = ({ rewardPoints = 0 }: Task) =>
        !rewardType || (rewardType === '20' ? rewardPoints < 0 : rewardPoints > 0)
      // Tasks closed by hand ('01') are left out. `filter` has made a new array, so sorting does
      // not disturb the book's order.
      const settled = book
        .all()
        .filter((task) => task.executorId === user.uid && ['00', '40'].includes(task.status))
        .filter((task) => isWithin(task.settledAt, body) && isWanted(task))
        .sort((one, other) => other.settledAt!.localeCompare(one.settledAt!))
      // The moment of settling must come after the spread to replace the task's own `submitTime`.
      // An overdue task thus shows its deadline.
      return paged(
        settled.map((task) => ({ ...showTask(task), submitTime: task.settledAt })),
        body,
      )
    },
  }
}
