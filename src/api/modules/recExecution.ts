import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { LeaseDevice, LeasedDevice } from '@/records/leasing/leaseDevice'
import type { OrderCustomer } from '@/records/leasing/serviceWorkOrder'
import type { DoorPlatePhoto } from './execute'

/** Execution of a recycling order. */
export const recExecution = {
  addSignOutPng: post<unknown, DoorPlatePhoto>('/assistive/recycle/addSignOutPng'),
  checkPosition: post<
    unknown,
    { workOrderId: Id; custId: Id; lnglat: string; implStatus: Code; address: string; appointTime: string }
  >('/assistive/recycle/checkPosition'),
  getAstDetail: get.path<LeaseDevice>((nuiqueCode) => `/assistive/recycle/getAstDetail/${part(nuiqueCode)}`),
  getCusInfo: get.path<OrderCustomer>(
    (workOrderId) => `/assistive/recycle/getCustInfoByWorkOrderId/${part(workOrderId)}`,
  ),
  getLeaseInfoByCustId: get.path<LeasedDevice[]>(
    (custId) => `/assistive/recycle/getLeaseInfoByCustId/${part(custId)}`,
  ),
  getLeaseInfoByWorkOrderId: get.path<LeasedDevice[]>(
    (workOrderId) => `/assistive/recycle/getLeaseInfoByWorkOrderId/${part(workOrderId)}`,
  ),
  recycleAst: post<unknown, { base64: string; param: string }>('/assistive/recycle/recycleAst'),
}
