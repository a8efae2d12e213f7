import type { Code, Id } from '@/records/codes'
import type { CrmCustomer, CrmCustomerStatistics } from '@/records/crm/crmCustomer'
import type { CrmOrder } from '@/records/crm/crmOrder'
import type { DictEntry } from '@/records/dictEntry'
import type { StaffUser } from '@/records/staffUser'
import { del, get, part, post, type Paged } from './endpoint'

/** Where a home visit begins: by position, or by a photo of the door plate. */
export type CrmSignIn = { orderId: Id; status: string; signInAddr: string } & (
  { signInLnglat: string } | { signInPng: string }
)

interface Range {
  startTime: string
  endTime: string
}

/** What narrows the user's own customers. The variants name the state of the follow-up apart. */
interface OwnCustomers {
  custName: string
  intentionBusinessList: string[]
  type?: string
  followerStatus?: string
  followerStatusList?: string[]
}

/** Who can follow customers up: people with one of the roles, of a store or of regions. */
type StaffOf<Where> = { roleKeyList: string[] } & Where

/** What both variants of the CRM ask of their customers. */
export const crmCustomers = (base: string) => ({
  addCustomer: post<unknown, object>(`${base}/add`),
  editCustomer: post<unknown, object>(`${base}/edit`),
  getCustomerDetailById: get.path<CrmCustomer>((custId) => `${base}/detailById?custId=${part(custId)}`),
  getCustomerStatistics: post<Partial<CrmCustomerStatistics>, Range>(`${base}/statisticsByQuery`),
  getMyCustomers: post<CrmCustomer[], Paged<OwnCustomers>>(`${base}/myCustomers`),
  getReferrerCustomers: post<CrmCustomer[], Paged<{ custName?: string; referrerQueryType: number }>>(
    `${base}/referrerCustomers`,
  ),
  giveUpCustomer: post<unknown, { custIdList: Id[] }>(`${base}/close`),
})

/** A submission carries photos and recordings. */
const PATIENCE = { timeout: 60_000 }

/** What both variants of the CRM ask of their follow-ups, and of the staff that makes them. */
export const crmOrders = (base: string, listByQuery: string) => ({
  addOrder: post<{ orderId: Id }, { custId: Id; type: string }>(`${base}/add`),
  checkPosition: post<unknown, CrmSignIn>(`${base}/checkPosition`),
  deleteCrmOrderById: del.path((orderId) => `${base}/deleteById?orderId=${part(orderId)}`),
  getDoneOrderListByQuery: post<CrmOrder[], Range>(`${base}/done/listByQuery`),
  getFollowStatus: get<DictEntry[]>('/system/dict/data/type/sys_follow_status'),
  getOrderDetailById: get.path<CrmOrder>((orderId) => `${base}/detailById?orderId=${part(orderId)}`),
  getOrderListByQuery: post<CrmOrder[], { custId: Id; status?: string[] }>(`${base}/${listByQuery}`),
  getTodoOrderListByQuery: post<CrmOrder[], { appointStartTime: string; appointEndTime: string }>(
    `${base}/todo/listByQuery`,
  ),
  getUserByRoleKey: post<unknown, object>('/system/user/queryUserList'),
  getUserByZoneIds: post<StaffUser[], StaffOf<{ zoneIdList: Code[] }>>('/system/user/queryUserListByZoneIds'),
  queryUserListByStoreIds: post<StaffUser[], StaffOf<{ storeId: Code }>>(
    '/system/user/queryUserListByStoreIds',
  ),
  submitOrder: post<unknown, FormData>(`${base}/submitOrder`, PATIENCE),
  updateAppointTime: post<unknown, { orderId: Id; appointTime: string }>(`${base}/updateAppointTime`),
  uploadVoiceFile: post<unknown, FormData>(`${base}/uploadVoiceFile`, PATIENCE),
})
