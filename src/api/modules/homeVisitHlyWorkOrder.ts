import { get, part, post } from '@/api/endpoint'

/** Home-visit orders: list, booking, service items and appeals. */
export const homeVisitHlyWorkOrder = {
  addByApp: post<unknown, object>('/projectcareorder/order/addByApp'),
  applyForAppeal: post<unknown, object>('/projectcareorder/order/applyForAppeal'),
  choiceServiceItem: post<unknown, object>('/projectcareorder/order/choiceServiceItem'),
  delBizFile: post<unknown, object>('/projectcareorder/projectFile/delBizFile'),
  findCanAppointCareOrderList: post<unknown, object>('/projectcareorder/order/findCanAppointCareOrderList'),
  getFile: get.path((bizId) => `/projectcareorder/projectFile/getFile/${part(bizId)}`),
  getFindCareOrderCount: post<unknown, object>('/projectcareorder/order/findCareOrderCount'),
  getFindCareOrderList: post<unknown, object>('/projectcareorder/order/findCareOrderList'),
  listByIds: post<unknown, object>('/projectcareorder/projectServiceItem/listByIds'),
  orderDelete: post<unknown, object>('/projectcareorder/order/delete'),
  rescheduleOrder: post<unknown, object>('/projectcareorder/order/rescheduleOrder'),
  submitOrder: post<unknown, object>('/projectcareorder/order/submitOrder'),
  updateAppointTime: post<unknown, object>('/projectcareorder/order/updateAppointTime'),
}
