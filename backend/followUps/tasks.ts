import { at, fail, ok, type Area, type World } from '../core.ts'
import { followBook } from './book.ts'

/** Target tasks that are reached by follow-ups, one of any line and one of the care orders. */
const TASKS = [
  { taskId: '50001', taskName: '本周跟单检查', achievementSubtype: '3000', achievementQuota: 3 },
  { taskId: '50002', taskName: '长护服务质量检查', achievementSubtype: '3020', achievementQuota: 2 },
].map((task) => ({
  ...task,
  taskType: '20',
  achievementType: '30',
  status: '10',
  priority: '20',
  taskDescription: '到客户家中查看服务过程，现场打分并拍照',
  ontimeRewardPoints: 20,
  unfinishedPenaltyPoints: 10,
  startTime: at(-3, '00:00:00'),
  endTime: at(4, '23:59:59'),
}))

/** Every completed follow-up of the executor counts that fits the task's line and period, whichever way it began. */
const followCount = (
  world: World,
  user: Parameters<ReturnType<typeof followBook>['of']>[0],
  { achievementSubtype, startTime, endTime }: (typeof TASKS)[number],
) =>
  world
    .use(followBook)
    .of(user)
    .filter(
      (one) =>
        one.status === '30' &&
        [one.achievementSubtype, '3000'].includes(achievementSubtype) &&
        one.checkinTime! >= startTime &&
        one.checkinTime! <= endTime,
    ).length

export const followTasks: Area = (world) => ({
  'POST /crm/workbenchTask/detailById': ({ query, user }) => {
    const task = TASKS.find(({ taskId }) => taskId === query.taskId)
    if (!task) return fail('任务不存在')
    const own = world.use(followBook).of(user)
    const taskFollows = own
      .filter(({ taskId }) => taskId === task.taskId)
      .map(({ checker: _checker, spot: _spot, ...record }) => record)
    return ok({ ...task, executorId: user.uid, executeCount: followCount(world, user, task), taskFollows })
  },
})
