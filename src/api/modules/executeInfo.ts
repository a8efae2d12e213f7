import { del, get, part, post } from '@/api/endpoint'
import type { BizFile } from '@/records/bizFile'
import type { Id } from '@/records/codes'
import type { AdaptAdvice } from '@/records/leasing/adaptAdvice'
import type { DeviceOffer } from '@/records/leasing/productCard'
import type { OrderCustomer } from '@/records/leasing/serviceWorkOrder'
import type { DoorPlatePhoto } from './execute'

/** Signs in (`implStatus` 1) or out (3): the address and position go into the fields of the one or the other. */
export interface ServicePositionCheck {
  custId: Id
  workOrderId: Id
  implStatus: 1 | 3
  signInAddr?: string
  signInLnglat?: string
  signOutAddr?: string
  signOutLnglat?: string
  /** There was no fix. */
  positioningSign?: boolean
  alloWorkOrderId?: Id
}

/** Adaptations name the configuration that belongs to them as well. */
export type ServicePhoto = DoorPlatePhoto & { alloWorkOrderId?: Id }

interface Advice {
  custId: Id
  /** The advice lines as JSON text. */
  param: string
  /** The signature. */
  base64: string
  voice: string
  evaluateScore: number
}

/** Execution of an adaptation, on site or by phone; configurations sign in here too. */
export const executeInfo = {
  addSignInPng: post<unknown, ServicePhoto>('/assistive/adapt/addSignInPng'),
  addSignOutPng: post<unknown, ServicePhoto>('/assistive/adapt/addSignOutPng'),
  checkPosition: post<unknown, ServicePositionCheck>('/assistive/adapt/checkPosition'),
  deletePhoto: del.path((bizFileId) => `/assistive/adapt/deletePhoto/${part(bizFileId)}`),
  getAdaptAdviceList: post<{ buy: AdaptAdvice[]; lease: AdaptAdvice[]; sign?: string }, { workOrderId: Id }>(
    '/assistive/adapt/getAdaptAdviceList',
  ),
  getAstDetail: get.path<DeviceOffer>((zoneId) => `/assistive/adapt/getAstList/${part(zoneId)}`),
  getOpinion: post<{ astId: Id; astAdvance: string }[], { zoneId: Id }>(
    '/assistive/bizApdatAdvanceRule/listSimple',
  ),
  getPhoto: get.path<BizFile[]>((bizId) => `/assistive/adapt/getPhoto/${part(bizId)}`),
  getUserInfo: get.path<OrderCustomer>(
    (workOrderId) => `/assistive/allo/getCustInfoByWorkOrderId/${part(workOrderId)}`,
  ),
  phoneSubmit: post<unknown, Advice & { appointTime: string; receivingOrderId: Id | null }>(
    '/assistive/adapt/appPhoneAdapt',
  ),
  submit: post<unknown, Advice>('/assistive/adapt/addAdaptAdvice'),
}
