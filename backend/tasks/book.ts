/*
 * Keeps the published templates and makes one task per executor from each of their time windows.
 * Publishing stores a template and at once brings the tasks already due; a later read first brings
 * what has become due, then settles targets reached and deadlines passed. Work to come is only
 * worked out from the templates and not stored. Times are compared as text, so they need a form
 * whose text order is their order in time.
 */
import type { WorkbenchTaskTemplate } from '../../src/records/tasks/workbenchTaskTemplate.ts'
import { dateOf, timeText, type World } from '../core.ts'
import { users } from '../users.ts'
import { countFor } from './count.ts'
import { settle } from './events.ts'
import { fillTasks } from './sample.ts'
import type { Level, Task, Template } from './tables.ts'
import { later, windowsOf } from './windows.ts'

/**
 * Missing or empty text gives no ids, where a plain split would give one empty id.
 */
const idsOf = (text = '') => text.split(',').filter(Boolean)
export const person = (uid: unknown) => users.find((user) => user.uid === String(uid))

/** The longest window is a month. */
const LONGEST = 31

/**
 * The tasks of everybody. There are no timers: whoever asks brings those into being whose time has come, and settles those
 * whose time is over.
 */
export const taskBook = (world: World) => {
  const templates: Template[] = []
  const tasks: Task[] = []
  // Tasks, approval levels and their entries share this counter. From 50,000, a task with one
  // level and one approver takes 50001, 50002 and 50003, and the next task gets 50004.
  let last = 50_000
  const nextId = () => String(++last)

  // Builds new objects on every call, because `submit` and `decide` change them in place and each
  // executor's task needs approvals of its own. Everything waits at '00' until the task is handed
  // in.
  const levelsOf = ({ workbenchTaskTemplateApprovals = [] }: Template): Level[] =>
    workbenchTaskTemplateApprovals.map(({ approvalType, approverValue }) => ({
      taskApprovalId: nextId(),
      approvalType,
      approvalStatus: '00',
      infos: idsOf(approverValue).map((uid) => ({
        infoId: nextId(),
        approvalUserId: uid,
        approvalUserName: person(uid)?.nickName ?? '',
        approvalStatus: '00',
      })),
    }))

  function bring(template: Template, startTime: string, endTime: string) {
    // What belongs to the template alone is taken out here; the allowed overtime survives only as
    // the task's `deadline`.
    const { allowedOvertime, allowedType, rule: _r, begun: _b, publishedAt: _p, ...terms } = template
    for (const executorId of idsOf(template.executionValue)) {
      const taskId = nextId()
      tasks.unshift({
        ...terms,
        ontimeRewardPoints: Number(terms.ontimeRewardPoints),
        overtimePoints: Number(terms.overtimePoints ?? 0),
        unfinishedPenaltyPoints: Number(terms.unfinishedPenaltyPoints),
        achievementQuota: terms.achievementQuota ? Number(terms.achievementQuota) : undefined,
        attachmentRequired: String(terms.attachmentRequired ?? 0),
        closable: String(terms.closable ?? 0),
        taskId,
        status: '10',
        startTime,
        endTime,
        executorId,
        executorName: person(executorId)?.nickName,
        attachmentId: `${taskId}9`,
        approvalVoList: levelsOf(template),
        deadline: timeText(later(endTime, allowedOvertime, allowedType)),
      })
    }
  }

  /** Windows of a template, each with the moment from which its tasks stand. */
  function windows(template: Template, until: Date) {
    const { executionFrequency, rule, effectiveDate, publishedAt } = template
    // The later of the two dates. The search starts 31 days before it to find windows already
    // running: with a monthly window from 1 May and publication on 15 May, it starts on 14 April,
    // and the task stands from 15 May.
    const earliest = [effectiveDate, publishedAt].sort().at(-1)!
    const from = dateOf(earliest)
    from.setDate(from.getDate() - LONGEST)
    return windowsOf(executionFrequency, rule, from, until)
      .filter(({ endTime }) => endTime >= earliest)
      .map((window) => ({ ...window, stands: [window.startTime, earliest].sort().at(-1)! }))
  }

  function bringAll() {
    const now = timeText()
    for (const template of templates)
      for (const { startTime, endTime, stands } of windows(template, new Date())) {
        // A window may have started while its template is not yet effective, so `stands` decides.
        // `begun` remembers start times, or every read would bring the same tasks again.
        if (stands > now || template.begun.has(startTime)) continue
        template.begun.add(startTime)
        bring(template, startTime, endTime)
      }
  }

  function publish(template: WorkbenchTaskTemplate, publisherId: string, publishedAt = timeText()) {
    // A rule that is no valid JSON throws here, before anything is stored.
    const rule = JSON.parse(template.executionTimeRule)
    templates.push({ ...template, rule, publisherId, publishedAt, begun: new Set() })
    bringAll()
  }

  const isOpenTarget = ({ taskType, status }: Task) => taskType === '20' && status === '10'

  function settleAll() {
    const now = timeText()
    for (const task of tasks) {
      if (isOpenTarget(task)) {
        task.executeCount = countFor(world, person(task.executorId)!, task)
        // Without a quota this compares with undefined, which is false, so such a task stays open
        // until its deadline.
        if (task.executeCount >= task.achievementQuota!) {
          const reached = now < task.endTime ? now : task.endTime // nobody may have asked since
          task.submitTime = reached
          settle(task, '40', task.ontimeRewardPoints!, reached)
        }
      }
      // Runs after the check of targets, so one just reached is '40' and escapes the penalty. A
      // task awaiting approval ('30') does not expire either. The penalty is dated to the
      // deadline, however late somebody asks.
      if (['10', '31'].includes(task.status) && task.deadline < now)
        settle(task, '00', -task.unfinishedPenaltyPoints!, task.deadline)
    }
  }

  const book = {
    publish,
    /** All of them as they stand now, the newest first. */
    all() {
      // In this order a task whose deadline passed before anybody asked is brought and settled in
      // the same call. The answer is the live array: sort a copy, not this one.
      bringAll()
      settleAll()
      return tasks
    },
    /** What somebody will have to do from one moment to another. */
    toCome(uid: string, startTime: string, endTime: string) {
      // Windows that stand already are left out, since `all` has tasks for them.
      const now = timeText()
      return templates
        .filter(({ executionValue }) => idsOf(executionValue).includes(uid))
        .flatMap((template) =>
          windows(template, dateOf(endTime))
            .filter(({ stands }) => stands > now && stands >= startTime && stands <= endTime)
            .map((window, index) => {
              const { taskName, taskType, priority, achievementType, achievementSubtype, achievementQuota } =
                template
              const { startTime, endTime } = window
              // A makeshift id that uses up no number of the counter; the real task gets another
              // one when its time comes.
              const taskId = `${taskName}${startTime}${index}`
              const what = { taskId, taskName, taskType, priority, achievementType, achievementSubtype }
              return { ...what, achievementQuota, startTime, endTime, executorId: uid, status: '10' }
            }),
        )
    },
  }
  // Comes last because `publish` needs the lists and the counter above. The samples receive the
  // live task list itself.
  fillTasks(world, publish, tasks)
  return book
}
