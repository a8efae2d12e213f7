import { del, get, part, post } from '@/api/endpoint'
import type { BizFile } from '@/records/bizFile'
import type { CareCustomer } from '@/records/care/careCustomer'
import type { CareOrder } from '@/records/care/careOrder'
import type { VitalSigns } from '@/records/care/vitalSigns'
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

/** Asks the back end to accept a position for signing in or out. */
export interface PositionCheck {
  careCustId: Id
  careOrderId: Id
  /** The status to reach: 1 signs in, 3 signs out. */
  implStatus: 1 | 3
  signInAddr: string
  /** Longitude and latitude (GCJ-02) joined by a comma. */
  signInLnglat: string
  positioningSign?: boolean
}

/** An executed service; the signature and the recording travel as data URLs. */
export interface ServiceRecord {
  base64: string
  /** The order. */
  bizId: Id
  /** The recording, or the address of the stored one. */
  voice: string
  actualContent: string
  actualContentDesc: string
  /** Vital signs, rating and remarks as JSON text. */
  param: string
}

/** Long-term-care nursing orders, and the map service behind the back end. */
export const execute = {
  addSignInPng: post<number | null, DoorPlatePhoto>('/careorder/nursing/addSignInPng'),
  addSignOutPng: post<number | null, DoorPlatePhoto>('/careorder/nursing/addSignOutPng'),
  cancelOrderService: post<unknown, { careOrderId: Id }>('/careorder/order/cancelOrderService'),
  /** A refusal tells why in `msg`; one for too short an interval has the minutes to wait in `data`. */
  checkPosition: post<number | null, PositionCheck>('/careorder/nursing/checkPosition'),
  deletePhoto: del.path((bizFileId) => `/careorder/nursing/delOrderPhoto/${part(bizFileId)}`),
  findCareOrderById: post<CareOrder, { careOrderId: Id }>('/careorder/order/findCareOrderById'),
  getCareCustList: post<
    CareCustomer & Partial<VitalSigns> & { isSave?: boolean },
    { careOrderId: Id; careCustId: Id }
  >('/careorder/nursing/getCareCustList'),
  getDetail: post<CareOrder, { careOrderId: Id }>('/careorder/nursing/custDetail'),
  /** Position of an address. */
  getGeo: get.path((address) => `/system/map/geo/${part(address)}`),
  getPhoto: get.path<BizFile[]>((bizId) => `/careorder/nursing/getOrderPhoto/${part(bizId)}`),
  /** Address of a position: longitude and latitude (GCJ-02) joined by a comma. The answer is JSON text in `msg`. */
  getRegeo: get.path((lnglat) => `/system/map/regeo/${part(lnglat)}`),
  save: post<unknown, VitalSigns & { careOrderId: Id }>('/careorder/nursing/orderUpdate'),
  /** The answer carries `reportTime` beside `data`. */
  saveLifeInfo: post<unknown, VitalSigns & { careOrderId: Id }>('/careorder/order/saveLifeInfo'),
  setCareOrderPlan: post<unknown, { careOrderId: Id; carePlanId: Id }>('/careorder/order/setCareOrderPlan'),
  submit: post<unknown, ServiceRecord>('/careorder/nursing/implement'),
}
