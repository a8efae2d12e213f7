import { get, post, put, type Guarded } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'
import type { DoorPlatePhoto } from './execute'

/** Lists of recycling orders, and the sign-in to one. */
export const recovery = {
  addSignInPng: post<unknown, DoorPlatePhoto>('/assistive/recycle/addSignInPng'),
  changeExeTime: put<unknown, Guarded<{ workOrderId: Id; appointTime: string; pickSignUp?: Code }>>(
    '/assistive/recycle/updateTime',
  ),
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
  getExecutionInfo: get<ServiceWorkOrder[]>('/assistive/recycle/getExecutedCusInfo'),
  getUnExecutionInfo: get<ServiceWorkOrder[]>('/assistive/recycle/getUnExecutedCusInfo'),
}
