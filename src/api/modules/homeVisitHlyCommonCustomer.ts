import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { DictEntry } from '@/records/dictEntry'

/** Customers of the home-visit line. */
export const homeVisitHlyCommonCustomer = {
  editCustRemark: post<unknown, { careCustId: Id; remark: string }>(
    '/projectcareorder/customer/editCustRemark',
  ),
  getAbnormalCustList: post<unknown, object>('/projectcareorder/careAppDataBoard/abnormalCustList'),
  getAllCustList: post<unknown, object>('/projectcareorder/careAppDataBoard/allCustList'),
  getCustCurrentMonthPlan: post<unknown, object>('/careorder/customer/getCustCurrentMonthPlan'),
  getCustInfo: post<unknown, { careCustId: Id }>('/projectcareorder/customer/getCustInfo'),
  getCustServiceDetail: post<unknown, object>('/projectcareorder/customer/getCustServiceDetail'),
  getCustServiceInfo: post<unknown, object>('/careorder/customer/getCustServiceInfo'),
  getEnjoyWithPlanConsistentList: post<unknown, object>('/careorder/customer/enjoyWithPlanConsistentList'),
  getExcavateCustList: post<unknown, object>('/careorder/customer/excavateCustList'),
  getHlyCustDetail: post<unknown, object>('/careorder/nursing/custDetail'),
  getListDisabilityGrade: post<DictEntry[], { projectId: Id }>(
    '/projectcareorder/projectDict/queryProjectDictDetail',
  ),
  getNewAllocationCustList: post<unknown, object>('/projectcareorder/careAppDataBoard/newAllocationCustList'),
  getNotEnjoyAssistiveCustList: post<unknown, object>('/careorder/customer/notEnjoyAssistiveCustList'),
  getUnAppointedCustList: post<unknown, object>('/projectcareorder/careAppDataBoard/availableCustList'),
  getUnFinishedCustList: post<unknown, object>('/careorder/customer/unFinishedCustList'),
  reporting: post<unknown, object>('/projectcareorder/customer/reporting'),
  reportingCheck: post<boolean, object>('/projectcareorder/customer/reportingCheck'),
  saveRecommendAssistive: post<unknown, object>('/careorder/customer/recommendAssistive'),
}
