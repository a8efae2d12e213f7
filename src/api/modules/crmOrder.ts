import { del, get, part, post } from '@/api/endpoint'
import type { DictEntry } from '@/records/dictEntry'

/** CRM: follow-up orders, with staff and dictionaries. */
export const crmOrder = {
  addOrder: post<unknown, object>('/crm/crmOrder/add'),
  checkPosition: post<unknown, object>('/crm/crmOrder/checkPosition'),
  deleteCrmOrderById: del.path((orderId) => `/crm/crmOrder/deleteById?orderId=${part(orderId)}`),
  getDisabilityGrade: get<DictEntry[]>('/system/dict/data/type/sys_disability_grade'),
  getDoneOrderListByQuery: post<unknown, object>('/crm/crmOrder/done/listByQuery'),
  getFollowStatus: get<DictEntry[]>('/system/dict/data/type/sys_follow_status'),
  getOrderDetailById: get.path((orderId) => `/crm/crmOrder/detailById?orderId=${part(orderId)}`),
  getOrderListByQuery: post<unknown, object>('/crm/crmOrder/listByQuery'),
  getTodoOrderListByQuery: post<unknown, object>('/crm/crmOrder/todo/listByQuery'),
  getUserByRoleKey: post<unknown, object>('/system/user/queryUserList'),
  getUserByZoneIds: post<unknown, object>('/system/user/queryUserListByZoneIds'),
  queryUserListByStoreIds: post<unknown, object>('/system/user/queryUserListByStoreIds'),
  submitOrder: post<unknown, object>('/crm/crmOrder/submitOrder'),
  updateAppointTime: post<unknown, object>('/crm/crmOrder/updateAppointTime'),
}
