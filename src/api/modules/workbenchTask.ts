import { get, part, post } from '@/api/endpoint'
import type { DictEntry } from '@/records/dictEntry'
import type { WorkbenchTask } from '@/records/tasks/workbenchTask'

/** Workbench: tasks, templates, scores and dictionaries. */
export const workbenchTask = {
  addTemplate: post<unknown, object>('/crm/workbenchTaskTemplate/add'),
  approvalTask: post<unknown, object>('/crm/workbenchTask/approval'),
  closeTask: post<unknown, object>('/crm/workbenchTask/closeTask'),
  getClosedTasksList: post<unknown, object>('/crm/workbenchTask/closeTasks'),
  getCompletedTasksList: post<unknown, object>('/crm/workbenchTask/doneTasks'),
  getPageByExecutorId: post<unknown, object>('/crm/workbenchTask/pageByExecutorId'),
  getRejected: post<unknown, object>('/crm/workbenchTask/rejected'),
  getScoreDetail: post<unknown, object>('/crm/workbenchTask/scoreDetail'),
  getStatistics: post<unknown, object>('/crm/workbenchTask/statisticsScore'),
  getStatisticsByLeader: post<unknown, object>('/crm/workbenchTask/statisticsByLeader'),
  getStatisticsInfoByLeader: post<unknown, object>('/crm/workbenchTask/statisticsInfoByLeader'),
  getStatisticsTaskCount: get('/crm/workbenchTask/statisticsTaskCount'),
  getTaskDetailById: post.path<WorkbenchTask>(
    (taskId) => `/crm/workbenchTask/detailById?taskId=${part(taskId)}`,
  ),
  getToApproval: post<unknown, object>('/crm/workbenchTask/toApproval'),
  getToCreateTask: post<unknown, object>('/crm/workbenchTask/toCreat'),
  getTodoTasksList: post<unknown, object>('/crm/workbenchTask/todoTasks'),
  getUnCompletedTask: post<unknown, object>('/crm/workbenchTask/unCompletedTask'),
  getWorkbenchExecutionFrequency: get<DictEntry[]>('/system/dict/data/type/workbench_executionfrequency'),
  getWorkbenchFollowType: get<DictEntry[]>('/system/dict/data/type/workbench_follow_type'),
  getWorkbenchPriority: get<DictEntry[]>('/system/dict/data/type/workbench_standardtype_priority'),
  getWorkbenchStandardType: get<DictEntry[]>('/system/dict/data/type/workbench_standardtype'),
  getWorkbenchStandardTypeDict: get<DictEntry[]>('/system/dict/data/type/workbench_standardtype'),
  getWorkbenchTaskStatus: get<DictEntry[]>('/system/dict/data/type/workbench_task_status'),
  manualCloseTasks: post<unknown, object>('/crm/workbenchTask/manualCloseTasks'),
  reSubmitTask: post<unknown, object>('/crm/workbenchTask/reSubmitTask'),
  submitTask: post<unknown, object>('/crm/workbenchTask/submitTask'),
}
