import { del, get, part, post } from '@/api/endpoint'
import type { BizFile } from '@/records/bizFile'
import type { Id } from '@/records/codes'

/** Signs in or out by a photo of the customer's door plate, where the position is refused or missing. */
export interface DoorPlatePhoto {
  base64: string
  /** The order. */
  bizId: Id
  /** The position as JSON text. */
  param: string
  /** There was no fix. */
  positioningSign?: boolean
}

/** Long-term-care nursing orders, and the map service behind the back end. */
export const execute = {
  addSignInPng: post<unknown, DoorPlatePhoto>('/careorder/nursing/addSignInPng'),
  addSignOutPng: post<unknown, DoorPlatePhoto>('/careorder/nursing/addSignOutPng'),
  cancelOrderService: post<unknown, { careOrderId: Id }>('/careorder/order/cancelOrderService'),
  checkPosition: post<unknown, object>('/careorder/nursing/checkPosition'),
  deletePhoto: del.path((bizFileId) => `/careorder/nursing/delOrderPhoto/${part(bizFileId)}`),
  findCareOrderById: post<unknown, { careOrderId: Id }>('/careorder/order/findCareOrderById'),
  getCareCustList: post<unknown, { careOrderId: Id; careCustId: Id }>('/careorder/nursing/getCareCustList'),
  getDetail: post<unknown, { careOrderId: Id }>('/careorder/nursing/custDetail'),
  /** Position of an address. */
  getGeo: get.path((address) => `/system/map/geo/${part(address)}`),
  getPhoto: get.path<BizFile[]>((bizId) => `/careorder/nursing/getOrderPhoto/${part(bizId)}`),
  /** Address of a position: longitude and latitude (GCJ-02) joined by a comma. The answer is JSON text in `msg`. */
  getRegeo: get.path((lnglat) => `/system/map/regeo/${part(lnglat)}`),
  save: post<unknown, object>('/careorder/nursing/orderUpdate'),
  saveLifeInfo: post<unknown, object>('/careorder/order/saveLifeInfo'),
  setCareOrderPlan: post<unknown, { careOrderId: Id; carePlanId: Id }>('/careorder/order/setCareOrderPlan'),
  submit: post<unknown, object>('/careorder/nursing/implement'),
}
