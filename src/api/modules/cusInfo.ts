import { del, get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** The leasing customer: devices, special reports, lease operations. */
export const cusInfo = {
  checkCustConfigAndLease: post<unknown, object>('/assistive/adapt/checkCustConfigAndLease'),
  continueLease: post<unknown, object>('/assistive/customer/continueLease'),
  deletePhoto: del<unknown, object>('/assistive/adapt/deletePhoto'),
  editLeaseOperate: post<
    unknown,
    {
      custId: Id
      astType: Code
      workOrderId: Id
      astSubId: Id
      params: string
      astLeaseOperateType: Code
      aptamerUserId: Id
    }
  >('/assistive/customer/editLeaseOperate'),
  getBuyInfoByCustId: get.path((custId) => `/assistive/customer/getBuyInfoByCustId/${part(custId)}`),
  getCustomer: get.path((custId) => `/assistive/customer/${part(custId)}`),
  getLeaseInfoByCustId: get.path((custId) => `/assistive/customer/getLeaseInfoByCustId/${part(custId)}`),
  recycleReport: post<
    unknown,
    { custId: Id; pickSignUp: boolean; params: string; appointTime: string; aptamerUserId: Id }
  >('/assistive/customer/recycleReport'),
  remarksAndEnjoy: get.path((custId) => `/assistive/bizFollowUpRecord/remarksAndEnjoy/${part(custId)}`),
  reportingAndDelWorkOder: post<unknown, object>('/assistive/adapt/reportingAndDelWorkOder'),
  selectBizAdaptAdviceList: post<unknown, { custId: Id }>('assistive/adapt/selectBizAdaptAdviceList'),
  submit: post<unknown, object>('/assistive/adapt/reporting'),
  updateCustRemark: post<unknown, { custId: Id; remark: string }>('/assistive/customer/updateCustRemark'),
}
