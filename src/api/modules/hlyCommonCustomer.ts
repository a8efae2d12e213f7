import { post } from '@/api/endpoint'

/** The long-term-care nurse's customers. */
export const hlyCommonCustomer = {
  cancelReporting: post<unknown, object>('/careorder/nursing/reporting'),
  editCustRemark: post<unknown, object>('/careorder/customer/editCustRemark'),
  getAbnormalCustList: post<unknown, object>('/careorder/customer/abnormalCustList'),
  getAllCustList: post<unknown, object>('/careorder/customer/allCustList', { timeout: 10000 }),
  getCustCurrentMonthPlan: post<unknown, object>('/careorder/customer/getCustCurrentMonthPlan'),
  getCustInfo: post<unknown, object>('/careorder/customer/getCustInfo'),
  getCustServiceDetail: post<unknown, object>('/careorder/customer/getCustServiceDetail'),
  getCustServiceInfo: post<unknown, object>('/careorder/customer/getCustServiceInfo'),
  getEnjoyWithPlanConsistentList: post<unknown, object>('/careorder/customer/enjoyWithPlanConsistentList'),
  getExcavateCustList: post<unknown, object>('/careorder/customer/excavateCustList'),
  getHlyCustDetail: post<unknown, object>('/careorder/nursing/custDetail'),
  getListDisabilityGrade: post<unknown, object>('/assistive/bizZoneDictRule/listDisabilityGrade'),
  getNewAllocationCustList: post<unknown, object>('/careorder/customer/newAllocationCustList'),
  getNotEnjoyAssistiveCustList: post<unknown, object>('/careorder/customer/notEnjoyAssistiveCustList'),
  getUnAppointedCustList: post<unknown, object>('/careorder/customer/unAppointedCustList'),
  getUnFinishedCustList: post<unknown, object>('/careorder/customer/unFinishedCustList'),
  reportingCheck: post<unknown, object>('/careorder/nursing/reportingCheck'),
  saveRecommendAssistive: post<unknown, object>('/careorder/customer/recommendAssistive'),
}
