/*
 * Typed calls for the workbench's tasks: each member ties one path to the type of its answer and,
 * where a body is sent, to the type of that body. No state is kept between calls; an id taken from
 * a list's row goes back in through the detail, closing, approval or submission calls. Lists are
 * asked for with `Paged`, mostly narrowed by a period, a task type or a person. The dictionary
 * calls go to `/system/dict` instead of `/crm` and answer with `DictEntry` rows.
 */
import { get, part, post, type Paged } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { DictEntry } from '@/records/dictEntry'
import type {
  LeaderTaskStatistics,
  MemberTaskStatistics,
  TaskCounts,
  TaskPoints,
} from '@/records/tasks/figures'
import type { WorkbenchTask } from '@/records/tasks/workbenchTask'
import type { WorkbenchTaskTemplate } from '@/records/tasks/workbenchTaskTemplate'

/** "yyyy-MM-dd HH:mm:ss" texts, empty or null for no end. */
interface Period {
  /**
   * The key itself is required, so an open start has to be written out: `{ startTime: null,
   * endTime: null }` type-checks as a body for `getStatistics`, while `{}` does not.
   */
  startTime: string | null
  /**
   * Both ends are plain text, so the compiler checks neither the pattern nor that the end follows
   * the start; the caller builds them correctly.
   */
  endTime: string | null
}
/**
 * Sent as it stands by `getRejected` and widened with `approvalType` by `getToApproval`, so a
 * field added here reaches both requests.
 */
type OfType = Paged<{ taskType: string }>
/**
 * Carries no paging of its own: the calls that use it wrap it in `Paged` along with their own
 * field, `executorId` or `executorName`. `taskType` is required here, whereas
 * `getStatisticsByLeader` spells out its body because it may leave the type out.
 */
type InTeam = Period & { taskType: string }
/**
 * Shared by the first submission and the repeated one, which differ in path alone. `remark` cannot
 * be left out, so a submission without words still passes a string.
 */
type Submission = { taskId: Id; remark: string }

/** Workbench: tasks, templates, scores and dictionaries. */
export const workbenchTask = {
  addTemplate: post<unknown, WorkbenchTaskTemplate>('/crm/workbenchTaskTemplate/add'),
  /** 30 passes, 40 rejects for the reason in `remark`. */
  approvalTask: post<
    unknown,
    { taskId: Id; approvalStatus: string; infoId: Id; taskApprovalId: Id; remark: string }
  >('/crm/workbenchTask/approval'),
  closeTask: post<unknown, { taskId: Id; closeReason: string }>('/crm/workbenchTask/closeTask'),
  getClosedTasksList: post<WorkbenchTask[], Paged<Period>>('/crm/workbenchTask/closeTasks'),
  getCompletedTasksList: post<WorkbenchTask[], Paged<Period>>('/crm/workbenchTask/doneTasks'),
  /** `completeType`: 10 to be done, 20 done, 30 missed, 40 closed. */
  getPageByExecutorId: post<WorkbenchTask[], Paged<InTeam & { executorId: Id; completeType: string }>>(
    '/crm/workbenchTask/pageByExecutorId',
  ),
  getRejected: post<WorkbenchTask[], OfType>('/crm/workbenchTask/rejected'),
  /** `rewardType`: null for all, 10 earned, 20 lost. */
  getScoreDetail: post<WorkbenchTask[], Paged<Period & { rewardType: string | null }>>(
    '/crm/workbenchTask/scoreDetail',
  ),
  getStatistics: post<TaskPoints, Period>('/crm/workbenchTask/statisticsScore'),
  /** Of a leader's staff, or of one of them. */
  getStatisticsByLeader: post<LeaderTaskStatistics, Period & { taskType?: string; executorId?: Id }>(
    '/crm/workbenchTask/statisticsByLeader',
  ),
  getStatisticsInfoByLeader: post<MemberTaskStatistics[], Paged<InTeam & { executorName: string }>>(
    '/crm/workbenchTask/statisticsInfoByLeader',
  ),
  getStatisticsTaskCount: get<TaskCounts>('/crm/workbenchTask/statisticsTaskCount'),
  getTaskDetailById: post.path<WorkbenchTask>(
    (taskId) => `/crm/workbenchTask/detailById?taskId=${part(taskId)}`,
  ),
  /** `approvalType`: 10 awaits the user's decision, 20 was handed in by the user. */
  getToApproval: post<WorkbenchTask[], OfType & { approvalType: string }>('/crm/workbenchTask/toApproval'),
  getToCreateTask: post<WorkbenchTask[], Paged<Period>>('/crm/workbenchTask/toCreat'),
  getTodoTasksList: post<unknown, object>('/crm/workbenchTask/todoTasks'),
  getUnCompletedTask: post<WorkbenchTask[], Paged<{ taskType?: string }>>(
    '/crm/workbenchTask/unCompletedTask',
  ),
  getWorkbenchExecutionFrequency: get<DictEntry[]>('/system/dict/data/type/workbench_executionfrequency'),
  getWorkbenchFollowType: get<DictEntry[]>('/system/dict/data/type/workbench_follow_type'),
  getWorkbenchPriority: get<DictEntry[]>('/system/dict/data/type/workbench_standardtype_priority'),
  getWorkbenchStandardType: get<DictEntry[]>('/system/dict/data/type/workbench_standardtype'),
  getWorkbenchStandardTypeDict: get<DictEntry[]>('/system/dict/data/type/workbench_standardtype'),
  getWorkbenchTaskStatus: get<DictEntry[]>('/system/dict/data/type/workbench_task_status'),
  manualCloseTasks: post<WorkbenchTask[], Paged<Period>>('/crm/workbenchTask/manualCloseTasks'),
  reSubmitTask: post<unknown, Submission>('/crm/workbenchTask/reSubmitTask'),
  submitTask: post<unknown, Submission>('/crm/workbenchTask/submitTask'),
}
