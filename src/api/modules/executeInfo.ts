import { del, get, part, post } from '@/api/endpoint'
import type { BizFile } from '@/records/bizFile'
import type { Id } from '@/records/codes'
import type { DeviceOffer } from '@/records/leasing/productCard'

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
}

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
  addSignInPng: post<unknown, ServicePositionCheck & { base64: string }>('/assistive/adapt/addSignInPng'),
  addSignOutPng: post<unknown, ServicePositionCheck & { base64: string }>('/assistive/adapt/addSignOutPng'),
  checkPosition: post<unknown, ServicePositionCheck>('/assistive/adapt/checkPosition'),
  deletePhoto: del.path((bizFileId) => `/assistive/adapt/deletePhoto/${part(bizFileId)}`),
  getAdaptAdviceList: post<unknown, { workOrderId: Id }>('/assistive/adapt/getAdaptAdviceList'),
  getAstDetail: get.path<DeviceOffer>((zoneId) => `/assistive/adapt/getAstList/${part(zoneId)}`),
  getOpinion: post<{ astId: Id; astAdvance: string }[], { zoneId: Id }>(
    '/assistive/bizApdatAdvanceRule/listSimple',
  ),
  getPhoto: get.path<BizFile[]>((bizId) => `/assistive/adapt/getPhoto/${part(bizId)}`),
  getUserInfo: get.path((workOrderId) => `/assistive/allo/getCustInfoByWorkOrderId/${part(workOrderId)}`),
  phoneSubmit: post<unknown, Advice & { appointTime: string; receivingOrderId: Id }>(
    '/assistive/adapt/appPhoneAdapt',
  ),
  submit: post<unknown, Advice>('/assistive/adapt/addAdaptAdvice'),
}
