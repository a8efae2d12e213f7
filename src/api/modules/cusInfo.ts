import { del, get, part, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'
import type { BoughtDevice, LeasedDevice } from '@/records/leasing/leaseDevice'
import type { DeviceCategory } from '@/records/leasing/productCard'
import type { SpecialReport } from '@/records/leasing/specialReport'

interface Remarks {
  lastRemarks?: {
    followUpTime?: string
    followUpMark?: string
    nextFollowUpTime?: string
    nextFollowUpMark?: string
  } | null
  /** Names of the categories that the customer may still enjoy. */
  enjoyAssistive: string[] | null
}

/** The leasing customer: devices, special reports, lease operations. */
export const cusInfo = {
  /** A refusal tells why; with `REPORT_DELETES_ORDERS` it asks whether to delete the open work orders too. */
  checkCustConfigAndLease: post<unknown, SpecialReport>('/assistive/adapt/checkCustConfigAndLease'),
  continueLease: post<unknown, object>('/assistive/customer/continueLease'),
  deletePhoto: del<unknown, object>('/assistive/adapt/deletePhoto'),
  /** Takes its body as JSON text. */
  editLeaseOperate: post<unknown, string>('/assistive/customer/editLeaseOperate'),
  getBuyInfoByCustId: get.path<BoughtDevice[]>(
    (custId) => `/assistive/customer/getBuyInfoByCustId/${part(custId)}`,
  ),
  getCustomer: get.path<AssistiveCustomerRow>((custId) => `/assistive/customer/${part(custId)}`),
  getLeaseInfoByCustId: get.path<LeasedDevice[]>(
    (custId) => `/assistive/customer/getLeaseInfoByCustId/${part(custId)}`,
  ),
  /** Takes its body as JSON text. */
  recycleReport: post<unknown, string>('/assistive/customer/recycleReport'),
  remarksAndEnjoy: get.path<Remarks>(
    (custId) => `/assistive/bizFollowUpRecord/remarksAndEnjoy/${part(custId)}`,
  ),
  reportingAndDelWorkOder: post<unknown, SpecialReport>('/assistive/adapt/reportingAndDelWorkOder'),
  selectBizAdaptAdviceList: post<DeviceCategory[], { custId: Id }>(
    'assistive/adapt/selectBizAdaptAdviceList',
  ),
  submit: post<unknown, SpecialReport>('/assistive/adapt/reporting'),
  updateCustRemark: post<unknown, { custId: Id; remark: string }>('/assistive/customer/updateCustRemark'),
}
