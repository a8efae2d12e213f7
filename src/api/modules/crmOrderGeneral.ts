import { del, get, part, post } from '@/api/endpoint'
import type { DictEntry } from '@/records/dictEntry'

/** General CRM: follow-up orders, customer types and staff. */
export const crmOrderGeneral = {
  addOrder: post<unknown, object>('/crm/keltOrder/add'),
  checkPosition: post<unknown, object>('/crm/keltOrder/checkPosition'),
  deleteCrmOrderById: del.path((orderId) => `/crm/keltOrder/deleteById?orderId=${part(orderId)}`),
  getCustomerTypeList: post<unknown, object>('/crm/keltCustomerType/listByQuery'),
  getDoneOrderListByQuery: post<unknown, object>('/crm/keltOrder/done/listByQuery'),
  getFollowStatus: get<DictEntry[]>('/system/dict/data/type/sys_follow_status'),
  getOrderDetailById: get.path((orderId) => `/crm/keltOrder/detailById?orderId=${part(orderId)}`),
  getOrderListByQuery: post<unknown, object>('/crm/keltOrder/pcListByQuery'),
  getOrderPageByQuery: post<unknown, object>('/crm/keltOrder/pcPageByQuery'),
  getTodoOrderListByQuery: post<unknown, object>('/crm/keltOrder/todo/listByQuery'),
  getUserByRoleKey: post<unknown, object>('/system/user/queryUserList'),
  getUserByZoneIds: post<unknown, object>('/system/user/queryUserListByZoneIds'),
  queryUserListByStoreIds: post<unknown, object>('/system/user/queryUserListByStoreIds'),
  submitOrder: post<unknown, object>('/crm/keltOrder/submitOrder'),
  updateAppointTime: post<unknown, object>('/crm/keltOrder/updateAppointTime'),
}
