import { fail, ok, paged, type Area } from '../core.ts'
import { users, type SampleUser } from '../users.ts'
import { person, taskBook } from './book.ts'
import type { Task } from './tables.ts'
import { showTask } from './views.ts'

export interface Period {
  startTime?: string | null
  endTime?: string | null
}

/** Without a period everything is within it. */
export const isWithin = (time: string | undefined, { startTime, endTime }: Period) =>
  Boolean(time) && (!startTime || time! >= startTime) && (!endTime || time! <= endTime)

/** Points lost are told without a sign. */
export function pointsOf(tasks: Task[]) {
  const points = tasks.map(({ rewardPoints = 0 }) => rewardPoints)
  const sum = (chosen: number[]) => chosen.reduce((all, one) => all + one, 0)
  const rewardPoints = sum(points.filter((one) => one > 0))
  const penaltyPoints = -sum(points.filter((one) => one < 0)) || 0
  return { rewardPoints, penaltyPoints, totalPoints: rewardPoints - penaltyPoints }
}

/** Managers, the lowest first: each leads the staff and those below. */
const RANKS = ['ast_dz', 'ast_qyjl', 'ast_sqjl', 'ast_csfzr', 'ast_zjl']
const rankOf = ({ maxRoleKey }: SampleUser) => RANKS.indexOf(maxRoleKey)
export const leads = (leader: SampleUser, uid: unknown) => {
  const member = person(uid)
  return member !== undefined && rankOf(leader) > rankOf(member)
}

/** How far a task is, as a leader's lists sort it. */
const COMPLETION: Record<string, string[]> = { 10: ['10', '30', '31'], 20: ['40'], 30: ['00'], 40: ['01'] }

/** An open task belongs to the days of its window, another to the day on which it was settled. */
const isOf = (period: Period) => (task: Task) =>
  task.settledAt
    ? isWithin(task.settledAt, period)
    : (!period.startTime || task.endTime >= period.startTime) &&
      (!period.endTime || task.startTime <= period.endTime)

const figuresOf = (tasks: Task[]) => {
  const count = (completeType: string) =>
    tasks.filter(({ status }) => COMPLETION[completeType]!.includes(status)).length
  return {
    ...pointsOf(tasks),
    todoCount: count('10'),
    doneCount: count('20'),
    overTimeCount: count('30'),
    closeCount: count('40'),
  }
}

interface Ask extends Period {
  taskType?: string
  executorId?: string
  executorName?: string
  completeType?: string
  pageNum?: number
}

/** The tasks of a leader's staff. */
export const teamTasks: Area = (world) => {
  const asked = (body: Ask) =>
    world
      .use(taskBook)
      .all()
      .filter((task) => !body.taskType || task.taskType === body.taskType)
      .filter(isOf(body))

  return {
    'POST /crm/workbenchTask/statisticsByLeader': ({ user, body }) => {
      const { executorId } = body as Ask
      if (executorId && !leads(user, executorId)) return fail('您不能查看该员工的任务')
      const tasks = asked(body).filter((task) =>
        executorId ? task.executorId === String(executorId) : leads(user, task.executorId),
      )
      return ok(figuresOf(tasks))
    },
    'POST /crm/workbenchTask/statisticsInfoByLeader': ({ user, body }) => {
      const { executorName = '' } = body as Ask
      const tasks = asked(body)
      const staff = users.filter(
        ({ uid, nickName }) => leads(user, uid) && nickName.includes(executorName.trim()),
      )
      return paged(
        staff.map(({ uid, nickName }) => ({
          employeeId: uid,
          employeeName: nickName,
          ...figuresOf(tasks.filter(({ executorId }) => executorId === uid)),
        })),
        body,
      )
    },
    /** Whoever has published a task may see what has come of it. */
    'POST /crm/workbenchTask/pageByExecutorId': ({ user, body }) => {
      const { executorId, completeType = '10' } = body as Ask
      const tasks = asked(body).filter(
        (task) =>
          task.executorId === String(executorId) &&
          (leads(user, executorId) || task.publisherId === user.uid) &&
          COMPLETION[completeType]?.includes(task.status),
      )
      return paged(tasks.map(showTask), body)
    },
  }
}
