import { del, get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { AssistiveCustomer } from '@/records/leasing/assistiveCustomer'
import type { LeasedDevice } from '@/records/leasing/leaseDevice'

interface SpecialReport {
  custId: Id
  reportType: Code
  reportTime: string
  remark: string
  urls: string[]
}

/** The leasing customer: devices, special reports, lease operations. */
export const cusInfo = {
  /** Code 500001001 refuses the report; 500001002 asks, with `msg`, whether to delete the open work orders too. */
  checkCustConfigAndLease: post<unknown, SpecialReport>('/assistive/adapt/checkCustConfigAndLease'),
  continueLease: post<unknown, object>('/assistive/customer/continueLease'),
  deletePhoto: del<unknown, object>('/assistive/adapt/deletePhoto'),
  /** Takes its body as JSON text. */
  editLeaseOperate: post<unknown, string>('/assistive/customer/editLeaseOperate'),
  getBuyInfoByCustId: get.path((custId) => `/assistive/customer/getBuyInfoByCustId/${part(custId)}`),
  getCustomer: get.path<AssistiveCustomer>((custId) => `/assistive/customer/${part(custId)}`),
  getLeaseInfoByCustId: get.path<LeasedDevice[]>(
    (custId) => `/assistive/customer/getLeaseInfoByCustId/${part(custId)}`,
  ),
  /** Takes its body as JSON text. */
  recycleReport: post<unknown, string>('/assistive/customer/recycleReport'),
  remarksAndEnjoy: get.path<{ lastRemarks: string; enjoyAssistive: unknown }>(
    (custId) => `/assistive/bizFollowUpRecord/remarksAndEnjoy/${part(custId)}`,
  ),
  reportingAndDelWorkOder: post<unknown, SpecialReport>('/assistive/adapt/reportingAndDelWorkOder'),
  selectBizAdaptAdviceList: post<unknown, { custId: Id }>('assistive/adapt/selectBizAdaptAdviceList'),
  submit: post<unknown, SpecialReport>('/assistive/adapt/reporting'),
  updateCustRemark: post<unknown, { custId: Id; remark: string }>('/assistive/customer/updateCustRemark'),
}
