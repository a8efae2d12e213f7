import { del, get, part, post } from '@/api/endpoint'

/** Long-term-care nursing orders, and the map service behind the back end. */
export const execute = {
  addSignInPng: post<unknown, object>('/careorder/nursing/addSignInPng'),
  addSignOutPng: post<unknown, object>('/careorder/nursing/addSignOutPng'),
  cancelOrderService: post<unknown, object>('/careorder/order/cancelOrderService'),
  checkPosition: post<unknown, object>('/careorder/nursing/checkPosition'),
  deletePhoto: del.path((bizFileId) => `/careorder/nursing/delOrderPhoto/${part(bizFileId)}`),
  findCareOrderById: post<unknown, object>('/careorder/order/findCareOrderById'),
  getCareCustList: post<unknown, object>('/careorder/nursing/getCareCustList'),
  getDetail: post<unknown, object>('/careorder/nursing/custDetail'),
  getGeo: get.path((address) => `/system/map/geo/${part(address)}`),
  getPhoto: get.path((bizId) => `/careorder/nursing/getOrderPhoto/${part(bizId)}`),
  getRegeo: get.path((lnglat) => `/system/map/regeo/${part(lnglat)}`),
  save: post<unknown, object>('/careorder/nursing/orderUpdate'),
  saveLifeInfo: post<unknown, object>('/careorder/order/saveLifeInfo'),
  setCareOrderPlan: post<unknown, object>('/careorder/order/setCareOrderPlan'),
  submit: post<unknown, object>('/careorder/nursing/implement'),
}
