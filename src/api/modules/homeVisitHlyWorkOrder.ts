import { get, part, post } from '@/api/endpoint'
import type { BizFile } from '@/records/bizFile'
import type { Code, Id } from '@/records/codes'

/** Home-visit orders: list, booking, service items and appeals. */
export const homeVisitHlyWorkOrder = {
  addByApp: post<unknown, { careCustId: Id; careOrderType: Code; appointTime: string }>(
    '/projectcareorder/order/addByApp',
  ),
  applyForAppeal: post<unknown, object>('/projectcareorder/order/applyForAppeal'),
  choiceServiceItem: post<unknown, object>('/projectcareorder/order/choiceServiceItem'),
  delBizFile: post<unknown, { bizFileId: Id }>('/projectcareorder/projectFile/delBizFile'),
  findCanAppointCareOrderList: post<unknown, object>('/projectcareorder/order/findCanAppointCareOrderList'),
  getFile: get.path<BizFile[]>((bizId) => `/projectcareorder/projectFile/getFile/${part(bizId)}`),
  getFindCareOrderCount: post<unknown, { careOrderType: Code; projectId: Id }>(
    '/projectcareorder/order/findCareOrderCount',
  ),
  getFindCareOrderList: post<unknown, object>('/projectcareorder/order/findCareOrderList'),
  listByIds: post<unknown, { serviceItemIds: Id[] }>('/projectcareorder/projectServiceItem/listByIds'),
  orderDelete: post<unknown, { careOrderId: Id }>('/projectcareorder/order/delete'),
  rescheduleOrder: post<unknown, { careOrderId: Id; appointTime: string }>(
    '/projectcareorder/order/rescheduleOrder',
  ),
  submitOrder: post<unknown, object>('/projectcareorder/order/submitOrder'),
  updateAppointTime: post<unknown, { careOrderId: Id; appointTime: string }>(
    '/projectcareorder/order/updateAppointTime',
  ),
}
