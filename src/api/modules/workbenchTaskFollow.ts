/*
 * Typed calls for follow-ups and for the staff data around them. `addTaskFollow` answers with just
 * the new `taskFollowId`, which is what the detail, deletion and position calls then take.
 * `taskFollowCheckAdd` accepts the same `FollowBody` as `addTaskFollow`, so one draft can go to
 * either unchanged. The two calls that look up by id put it in the query string through `part`,
 * one as a POST and the other as a GET.
 */
import { get, part, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { DictEntry } from '@/records/dictEntry'
import type { FollowBody, FollowOrderQuery, FollowOrderRow } from '@/records/followUp/followOrder'
import type { OnlineUser } from '@/records/followUp/onlineUser'
import type { StaffMonitorProfile } from '@/records/followUp/staffProfile'
import type { TaskFollow } from '@/records/followUp/taskFollow'
import type { Certification } from '@/records/userInfo'

/**
 * Both numbers are required; it is sent alone for the user's own follow-ups and joined to
 * `FollowOrderQuery` for the orders.
 */
type Page = { pageNum: number; pageSize: number }

/** Where a follow-up is signed in or out, or the photo and signatures that prove it. */
export interface FollowCheck {
  /**
   * Required together with `status`; the fields after them are optional, so one body type serves
   * every step and the compiler does not notice when a step's own fields are missing.
   */
  taskFollowId: Id
  /** The status to reach. */
  status: string
  checkinCoordinates?: string
  checkinAddress?: string
  checkinImage?: string
  /**
   * Separate keys from the sign-in ones, although the types are alike: mixing up the two sets
   * would still compile.
   */
  checkoutCoordinates?: string
  checkoutAddress?: string
  checkoutImage?: string
  followSign?: string
  executorSign?: string
}

/** Workbench: follow-ups of colleagues' orders, staff online, certification. */
export const workbenchTaskFollow = {
  addTaskFollow: post<Pick<TaskFollow, 'taskFollowId'>, FollowBody>('/crm/workbenchTaskFollow/add'),
  checkPosition: post<unknown, FollowCheck>('/crm/workbenchTaskFollow/checkPosition'),
  checkProfile: get<Certification>('/system/sysUserProfile/checkProfile'),
  deleteFollowUp: post<unknown, { taskFollowId: Id }>('/crm/workbenchTaskFollow/delete'),
  getMyFollowTaskList: post<TaskFollow[], Page>('/crm/workbenchTaskFollow/myFollowTask'),
  getSysWatchRoles: get<DictEntry[]>('/system/dict/data/type/sys_watch_roles'),
  getTaskFollowDetailById: post.path<TaskFollow, [taskFollowId: Id]>(
    (taskFollowId) => `/crm/workbenchTaskFollow/detailById?taskFollowId=${part(taskFollowId)}`,
  ),
  listOnlineUsers: post<OnlineUser[], { userNames: string[]; status: string; roleKey: string }>(
    '/system/sysUserMonitor/listOnlineUsers',
  ),
  orderListByQuery: post<FollowOrderRow[], FollowOrderQuery & Page>(
    '/crm/workbenchTaskFollow/orderListByQuery',
  ),
  queryUserOrderByUserId: get.path<StaffMonitorProfile, [userId: Id]>(
    (userId) => `/system/sysUserMonitor/queryUserOrderByUserId?userId=${part(userId)}`,
  ),
  submitFollowUp: post<unknown, TaskFollow>('/crm/workbenchTaskFollow/submit'),
  taskFollowCheckAdd: post<unknown, FollowBody>('/crm/workbenchTaskFollow/checkAdd'),
}
