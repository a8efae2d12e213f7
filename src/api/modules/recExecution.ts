import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Execution of a recycling order. */
export const recExecution = {
  addSignOutPng: post<
    unknown,
    { base64: string; bizId: Id; param: string; addSignInPng: string; recovery: string }
  >('/assistive/recycle/addSignOutPng'),
  checkPosition: post<
    unknown,
    { workOrderId: Id; custId: Id; lnglat: string; implStatus: Code; address: string; appointTime: string }
  >('/assistive/recycle/checkPosition'),
  getAstDetail: get.path((nuiqueCode) => `/assistive/recycle/getAstDetail/${part(nuiqueCode)}`),
  getCusInfo: get.path((workOrderId) => `/assistive/recycle/getCustInfoByWorkOrderId/${part(workOrderId)}`),
  getLeaseInfoByCustId: get.path((custId) => `/assistive/recycle/getLeaseInfoByCustId/${part(custId)}`),
  getLeaseInfoByWorkOrderId: get.path(
    (workOrderId) => `/assistive/recycle/getLeaseInfoByWorkOrderId/${part(workOrderId)}`,
  ),
  recycleAst: post<unknown, { base64: string; param: string }>('/assistive/recycle/recycleAst'),
}
