import { post } from '@/api/endpoint'
import type { GradePlans, OpenPlans, StaffCustomers } from '@/records/care/board'
import type { Code, Id } from '@/records/codes'

interface PlanQuery {
  serviceUserNameOrCustName: string
  disabilityGrade: string
  /** Empty: all plans. */
  planType: Code
  insuredType: Code
  storeId: Id | null
}

/** Customers without a finished plan this month, in one store. */
export const noPlanForMonthDetail = {
  getCustomerData: post<StaffCustomers[], PlanQuery>('/careorder/customer/unFinishedServiceUser'),
  getDoubleLine: post<(GradePlans & { areaName: string })[], { storeId: Id | null }>(
    '/careorder/customer/unFinishedStore',
  ),
  getServiceData: post<OpenPlans, PlanQuery>('/careorder/customer/unFinishedTotalStore'),
}
