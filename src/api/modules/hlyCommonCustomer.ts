import { post, type Paged } from '@/api/endpoint'
import type { CareCustomer, Recommendation, SpecialReport } from '@/records/care/careCustomer'
import type { CareOrder } from '@/records/care/careOrder'
import type { CarePlan } from '@/records/care/carePlan'
import type { CustServiceDetail, CustServiceInfo } from '@/records/care/careService'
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
  cancelReporting: post<unknown, SpecialReport>('/careorder/nursing/reporting'),
  editCustRemark: post<unknown, { careCustId: Id; remark: string }>('/careorder/customer/editCustRemark'),
  getAbnormalCustList: post<CareCustomer[], Paged<CustomerFilter & { enjoyAssistiveService: Code }>>(
    '/careorder/customer/abnormalCustList',
  ),
  getAllCustList: post<CareCustomer[], Paged<CustomerFilter & { enjoyAssistiveService: Code }>>(
    '/careorder/customer/allCustList',
    { timeout: 10000 },
  ),
  getCustCurrentMonthPlan: post<CarePlan[], PlanQuery>('/careorder/customer/getCustCurrentMonthPlan'),
  getCustInfo: post<CareCustomer, { careCustId: Id }>('/careorder/customer/getCustInfo'),
  getCustServiceDetail: post<
    CustServiceDetail[],
    Paged<PeriodQuery & { careCustId: Id; orderTypeList: string[] }>
  >('/careorder/customer/getCustServiceDetail'),
  getCustServiceInfo: post<CustServiceInfo[], PlanQuery>('/careorder/customer/getCustServiceInfo'),
  getEnjoyWithPlanConsistentList: post<CareCustomer[], Paged<CustomerFilter>>(
    '/careorder/customer/enjoyWithPlanConsistentList',
  ),
  getExcavateCustList: post<CareCustomer[], Paged<Omit<CustomerFilter, 'disabilityGrade'>>>(
    '/careorder/customer/excavateCustList',
  ),
  getHlyCustDetail: post<CareOrder, { careOrderId: Id }>('/careorder/nursing/custDetail'),
  getListDisabilityGrade: post<DictEntry[], { zoneId: Id }>('/assistive/bizZoneDictRule/listDisabilityGrade'),
  getNewAllocationCustList: post<CareCustomer[], Paged<CustomerFilter & { enjoyAssistiveService: Code }>>(
    '/careorder/customer/newAllocationCustList',
  ),
  getNotEnjoyAssistiveCustList: post<CareCustomer[], Paged<CustomerFilter & { recommendResult: Code }>>(
    '/careorder/customer/notEnjoyAssistiveCustList',
  ),
  getUnAppointedCustList: post<CareCustomer[], Paged<CustomerFilter>>(
    '/careorder/customer/unAppointedCustList',
  ),
  getUnFinishedCustList: post<CareCustomer[], Paged<CustomerFilter>>(
    '/careorder/customer/unFinishedCustList',
  ),
  reportingCheck: post<boolean, SpecialReport>('/careorder/nursing/reportingCheck'),
  saveRecommendAssistive: post<unknown, Recommendation>('/careorder/customer/recommendAssistive'),
}
