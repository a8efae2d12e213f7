import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { LeasedDevice } from '@/records/leasing/leaseDevice'
import type { DoorPlatePhoto } from './execute'

/** Execution of a recycling order. */
export const recExecution = {
  addSignOutPng: post<unknown, DoorPlatePhoto>('/assistive/recycle/addSignOutPng'),
  checkPosition: post<
    unknown,
    { workOrderId: Id; custId: Id; lnglat: string; implStatus: Code; address: string; appointTime: string }
  >('/assistive/recycle/checkPosition'),
  getAstDetail: get.path((nuiqueCode) => `/assistive/recycle/getAstDetail/${part(nuiqueCode)}`),
  getCusInfo: get.path((workOrderId) => `/assistive/recycle/getCustInfoByWorkOrderId/${part(workOrderId)}`),
  getLeaseInfoByCustId: get.path<LeasedDevice[]>(
    (custId) => `/assistive/recycle/getLeaseInfoByCustId/${part(custId)}`,
  ),
  getLeaseInfoByWorkOrderId: get.path<LeasedDevice[]>(
    (workOrderId) => `/assistive/recycle/getLeaseInfoByWorkOrderId/${part(workOrderId)}`,
  ),
  recycleAst: post<unknown, { base64: string; param: string }>('/assistive/recycle/recycleAst'),
}
