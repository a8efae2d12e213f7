/** The workbench: tasks, and the follow-ups of colleagues' orders. */
import type { WorkbenchTask } from '@/records/tasks/workbenchTask'
import { openScreens, type Ask } from './phone'

const manager = { as: 7 }

/** A follow-up that has come so far. */
const follow = (status: string) => async (ask: Ask) => {
  const { rows } = await ask<{ rows: { status: string; taskFollowId: string }[] }>(
    '/crm/workbenchTaskFollow/myFollowTask',
    { pageNum: 1, pageSize: 100 },
  )
  return { taskFollowId: rows.find((row) => row.status === status)!.taskFollowId }
}
const day = '2027-05-12'

/** A task of the nurse, by its name. */
const task =
  (name: string, list = 'unCompletedTask') =>
  async (ask: Ask) => {
    const { rows } = await ask<{ rows: WorkbenchTask[] }>(`/crm/workbenchTask/${list}`, { pageSize: 100 })
    return { id: rows.find(({ taskName }) => taskName === name)!.taskId }
  }

openScreens({
  '/pages/workBench/publishTask/index': { ...manager, startsEmpty: true },
  '/pages/workBench/publishTask/indexStandard': { ...manager, startsEmpty: true },
  '/pages/workBench/taskDetail/standard': { as: 1, query: task('本月长护服务达标') },
  '/pages/workBench/taskReview/index': { as: 1, startsEmpty: true },
  '/pages/workBench/taskCalendar/index': { as: 1 },
  '/pages/workBench/scoreDetail/index': { as: 1 },
  '/pages/workBench/teamManagement/index': manager,
  '/pages/workBench/teamManagement/userDetail': { ...manager, query: { id: '1001', name: '林小雅' } },
  '/pages/workBench/taskSubmit/index': { as: 1, query: task('上传健康宣教照片') },
  '/pages/workBench/taskDetail/index': { as: 1, query: task('更新客户护理计划', 'rejected') },
  '/pages/workBench/publishTask/selectStaff': manager,
  '/pages/workBench/taskFollowUp/list': manager,
  '/pages/workBench/taskFollowUp/listDetail': { ...manager, query: follow('10') },
  '/pages/workBench/taskFollowUp/score': { ...manager, query: follow('20') },
  '/pages/workBench/taskFollowUp/follow': { ...manager, query: follow('21') },
  '/pages/workBench/taskFollowUp/followDetail': { ...manager, query: follow('30') },
  '/pages/workBench/taskFollowUp/addNewFollowUp': {
    ...manager,
    query: { executorName: '林小雅' },
    startsEmpty: true,
  },
  // the map tells by its pictures who is where
  '/pages/workBench/taskFollowUp/addNewFollowUpList': { ...manager, startsEmpty: true },
  '/pages/workBench/taskFollowUp/index': { ...manager, query: { id: '50001' } },
  '/pages/workBench/taskFollowUp/info': {
    ...manager,
    query: { zoneId: '310106', followUpTime: `${day},${day}`, taskId: '50001', achievementSubtype: '3020' },
  },
})
