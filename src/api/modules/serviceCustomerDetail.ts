import { post } from '@/api/endpoint'
import type { BoardFigures, BoardPeriod, BoardQuery, StaffCustomers } from '@/records/care/board'
import { serviceCustomer } from './serviceCustomer'

type ServedQuery = Omit<BoardQuery, 'type'> & { disabilityGrade: string }

/** Served customers, by nurse. */
export const serviceCustomerDetail = {
  getCareCustomerDetailsNurseList: post<StaffCustomers[], Omit<ServedQuery, 'zoneIdList'> & BoardPeriod>(
    '/careorder/careAppDataBoard/careCustomerDetailsNurseList',
  ),
  getCareCustomerDetailsNurseTotal: post<
    { storeAllName: string; topSummary: BoardFigures },
    ServedQuery & Partial<BoardPeriod>
  >('/careorder/careAppDataBoard/careCustomerDetailsNurseTotal'),
  getCustomerData: post<StaffCustomers[], ServedQuery>(
    '/careorder/careAppDataBoard/unenjoyedAssistiveDetailsNurseList',
  ),
  getStaticData: serviceCustomer.getStaticData,
}
