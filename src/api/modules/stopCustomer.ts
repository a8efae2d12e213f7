import { post } from '@/api/endpoint'
import type {
  BoardCustomer,
  BoardPeriod,
  BoardQuery,
  CustomerHistory,
  StaffCustomers,
} from '@/records/care/board'
import type { Code } from '@/records/codes'
import type { FigureNode } from '@/records/figures'

type EventQuery = BoardQuery &
  BoardPeriod & { disabilityGrade: string; deactivateType: Code; custName?: string }

/** By region the answer has `customerList`, for a store the customers themselves. */
interface Counted {
  customerCount: number
  customerList?: FigureNode[]
}

/** Board of stopped and abnormal customers. */
export const stopCustomer = {
  getAbnormalCustomerPage: post<
    Counted & { storeNameList?: string[]; abnormalCustomerList?: StaffCustomers[] },
    EventQuery
  >('/careorder/careAppDataBoard/abnormalCustomerPage'),
  getBottomData: post<Counted & { deactivatecustomerList?: BoardCustomer[] }, EventQuery>(
    '/careorder/careAppDataBoard/deactivateCustomerPageBelow',
  ),
  getTopData: post<CustomerHistory, Omit<BoardQuery, 'serviceType'> & { serviceType?: Code }>(
    '/careorder/careAppDataBoard/deactivateCustomerPageAbove',
  ),
}
