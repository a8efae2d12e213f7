import { get, post, put } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Lists of recycling orders, and the sign-in to one. */
export const recovery = {
  addSignInPng: post<unknown, { base64: string; bizId: Id; param: string }>(
    '/assistive/recycle/addSignInPng',
  ),
  changeExeTime: put<
    unknown,
    { appointTime: string; workOrderId: Id; operIdentification: Id; pickSignUp?: boolean }
  >('/assistive/recycle/updateTime'),
  checkDistance: post<
    unknown,
    {
      lnglat: string
      workOrderId: Id
      implStatus: Code
      signInAddr: string
      signOutAddr: string
      custId: Id
      appointTime: string
    }
  >('/assistive/recycle/checkPosition'),
  getExecutionInfo: get('/assistive/recycle/getExecutedCusInfo'),
  getUnExecutionInfo: get('/assistive/recycle/getUnExecutedCusInfo'),
}
