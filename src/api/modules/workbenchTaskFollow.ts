import { get, part, post } from '@/api/endpoint'
import type { DictEntry } from '@/records/dictEntry'
import type { Certification } from '@/records/userInfo'

/** Workbench: follow-ups of colleagues' orders, staff online, certification. */
export const workbenchTaskFollow = {
  addTaskFollow: post<unknown, object>('/crm/workbenchTaskFollow/add'),
  checkPosition: post<unknown, object>('/crm/workbenchTaskFollow/checkPosition'),
  checkProfile: get<Certification>('/system/sysUserProfile/checkProfile'),
  deleteFollowUp: post<unknown, object>('/crm/workbenchTaskFollow/delete'),
  getMyFollowTaskList: post<unknown, object>('/crm/workbenchTaskFollow/myFollowTask'),
  getSysWatchRoles: get<DictEntry[]>('/system/dict/data/type/sys_watch_roles'),
  getTaskFollowDetailById: post.path(
    (taskFollowId) => `/crm/workbenchTaskFollow/detailById?taskFollowId=${part(taskFollowId)}`,
  ),
  listOnlineUsers: post<unknown, object>('/system/sysUserMonitor/listOnlineUsers'),
  orderListByQuery: post<unknown, object>('/crm/workbenchTaskFollow/orderListByQuery'),
  queryUserOrderByUserId: get.path(
    (userId) => `/system/sysUserMonitor/queryUserOrderByUserId?userId=${part(userId)}`,
  ),
  submitFollowUp: post<unknown, object>('/crm/workbenchTaskFollow/submit'),
  taskFollowCheckAdd: post<unknown, object>('/crm/workbenchTaskFollow/checkAdd'),
}
