import { post, type Paged } from '@/api/endpoint'
import type { SpecialReport } from '@/records/care/careCustomer'
import type { CustServiceDetail } from '@/records/care/careService'
import type { ProjectCustomer, ProjectCustomerRow } from '@/records/care/projectCustomer'
import type { RecordsQuery } from '@/records/care/serviceRecords'
import type { Code, Id } from '@/records/codes'
import type { DictEntry } from '@/records/dictEntry'

interface CustomerFilter {
  projectId: Id
  type: Code
  careCustName: string
  disabilityGrade: Code
}

type PagedFilter = Paged<CustomerFilter & { enjoyAssistiveService: Code }>

/** Customers of the home-visit line. */
export const homeVisitHlyCommonCustomer = {
  editCustRemark: post<unknown, { careCustId: Id; remark: string }>(
    '/projectcareorder/customer/editCustRemark',
  ),
  getAbnormalCustList: post<ProjectCustomerRow[], PagedFilter>(
    '/projectcareorder/careAppDataBoard/abnormalCustList',
  ),
  getAllCustList: post<ProjectCustomerRow[], PagedFilter>('/projectcareorder/careAppDataBoard/allCustList'),
  getCustCurrentMonthPlan: post<unknown, object>('/careorder/customer/getCustCurrentMonthPlan'),
  getCustInfo: post<ProjectCustomer, { careCustId: Id }>('/projectcareorder/customer/getCustInfo'),
  getCustServiceDetail: post<CustServiceDetail[], RecordsQuery>(
    '/projectcareorder/customer/getCustServiceDetail',
  ),
  getCustServiceInfo: post<unknown, object>('/careorder/customer/getCustServiceInfo'),
  getEnjoyWithPlanConsistentList: post<unknown, object>('/careorder/customer/enjoyWithPlanConsistentList'),
  getExcavateCustList: post<unknown, object>('/careorder/customer/excavateCustList'),
  getHlyCustDetail: post<unknown, object>('/careorder/nursing/custDetail'),
  getListDisabilityGrade: post<DictEntry[], { projectId: Id }>(
    '/projectcareorder/projectDict/queryProjectDictDetail',
  ),
  getNewAllocationCustList: post<ProjectCustomerRow[], PagedFilter>(
    '/projectcareorder/careAppDataBoard/newAllocationCustList',
  ),
  getNotEnjoyAssistiveCustList: post<unknown, object>('/careorder/customer/notEnjoyAssistiveCustList'),
  /** All at once, in `data`. */
  getUnAppointedCustList: post<ProjectCustomerRow[], CustomerFilter>(
    '/projectcareorder/careAppDataBoard/availableCustList',
  ),
  getUnFinishedCustList: post<unknown, object>('/careorder/customer/unFinishedCustList'),
  reporting: post<unknown, SpecialReport>('/projectcareorder/customer/reporting'),
  reportingCheck: post<boolean, SpecialReport>('/projectcareorder/customer/reportingCheck'),
  saveRecommendAssistive: post<unknown, object>('/careorder/customer/recommendAssistive'),
}
