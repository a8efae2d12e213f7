import { post, type Paged } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { DictEntry } from '@/records/dictEntry'
import type { PeriodQuery } from '@/records/periodQuery'

interface CustomerFilter {
  type: Code
  careCustName: string
  disabilityGrade: Code
}

interface PlanQuery {
  careCustId: Id
  planType: Code
  plannedMonth: string
}

/** The long-term-care nurse's customers. */
export const hlyCommonCustomer = {
  /** Files a special report as well as its cancellation. */
  cancelReporting: post<unknown, object>('/careorder/nursing/reporting'),
  editCustRemark: post<unknown, { careCustId: Id; remark: string }>('/careorder/customer/editCustRemark'),
  getAbnormalCustList: post<unknown, Paged<CustomerFilter & { enjoyAssistiveService: Code }>>(
    '/careorder/customer/abnormalCustList',
  ),
  getAllCustList: post<unknown, Paged<CustomerFilter & { enjoyAssistiveService: Code }>>(
    '/careorder/customer/allCustList',
    { timeout: 10000 },
  ),
  getCustCurrentMonthPlan: post<unknown, PlanQuery>('/careorder/customer/getCustCurrentMonthPlan'),
  getCustInfo: post<unknown, { careCustId: Id }>('/careorder/customer/getCustInfo'),
  getCustServiceDetail: post<unknown, Paged<PeriodQuery & { careCustId: Id; orderTypeList: string[] }>>(
    '/careorder/customer/getCustServiceDetail',
  ),
  getCustServiceInfo: post<unknown, PlanQuery>('/careorder/customer/getCustServiceInfo'),
  getEnjoyWithPlanConsistentList: post<unknown, Paged<CustomerFilter>>(
    '/careorder/customer/enjoyWithPlanConsistentList',
  ),
  getExcavateCustList: post<unknown, Paged<Omit<CustomerFilter, 'disabilityGrade'>>>(
    '/careorder/customer/excavateCustList',
  ),
  getHlyCustDetail: post<unknown, { careOrderId: Id }>('/careorder/nursing/custDetail'),
  getListDisabilityGrade: post<DictEntry[], { zoneId: Id }>('/assistive/bizZoneDictRule/listDisabilityGrade'),
  getNewAllocationCustList: post<unknown, Paged<CustomerFilter & { enjoyAssistiveService: Code }>>(
    '/careorder/customer/newAllocationCustList',
  ),
  getNotEnjoyAssistiveCustList: post<unknown, Paged<CustomerFilter & { recommendResult: Code }>>(
    '/careorder/customer/notEnjoyAssistiveCustList',
  ),
  getUnAppointedCustList: post<unknown, Paged<CustomerFilter>>('/careorder/customer/unAppointedCustList'),
  getUnFinishedCustList: post<unknown, Paged<CustomerFilter>>('/careorder/customer/unFinishedCustList'),
  reportingCheck: post<boolean, object>('/careorder/nursing/reportingCheck'),
  saveRecommendAssistive: post<
    unknown,
    { careCustId: Id; recommendResult: Code; refuseReason: string; assistiveRequestTime: string }
  >('/careorder/customer/recommendAssistive'),
}
