import { del, get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Execution of an adaptation, on site or by phone; configurations sign in here too. */
export const executeInfo = {
  addSignInPng: post<unknown, object>('/assistive/adapt/addSignInPng'),
  addSignOutPng: post<unknown, object>('/assistive/adapt/addSignOutPng'),
  checkPosition: post<
    unknown,
    {
      custId: Id
      workOrderId: Id
      implStatus: Code
      signInAddr: string
      signInLnglat: string
      signOutAddr: string
      signOutLnglat: string
      positioningSign: boolean
    }
  >('/assistive/adapt/checkPosition'),
  deletePhoto: del.path((bizFileId) => `/assistive/adapt/deletePhoto/${part(bizFileId)}`),
  getAdaptAdviceList: post<unknown, { workOrderId: Id }>('/assistive/adapt/getAdaptAdviceList'),
  getAstDetail: get.path((zoneId) => `/assistive/adapt/getAstList/${part(zoneId)}`),
  getOpinion: post<unknown, { zoneId: Id }>('/assistive/bizApdatAdvanceRule/listSimple'),
  getPhoto: get.path((bizId) => `/assistive/adapt/getPhoto/${part(bizId)}`),
  getUserInfo: get.path((workOrderId) => `/assistive/allo/getCustInfoByWorkOrderId/${part(workOrderId)}`),
  phoneSubmit: post<unknown, object>('/assistive/adapt/appPhoneAdapt'),
  submit: post<unknown, { param: string; base64: string; voice: string; evaluateScore: Code; custId: Id }>(
    '/assistive/adapt/addAdaptAdvice',
  ),
}
