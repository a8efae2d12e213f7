import { post } from '@/api/endpoint'
import type { BoardPeriod, BoardQuery, CustomerHistory } from '@/records/care/board'
import type { FigureNode } from '@/records/figures'

/** Board of the customers added in a period. */
export const addCustomer = {
  getBottomData: post<{ customerCount: number; customerList: FigureNode[] }, BoardQuery & BoardPeriod>(
    '/careorder/careAppDataBoard/addCustomerPageBelow',
  ),
  getTopData: post<CustomerHistory, BoardQuery>('/careorder/careAppDataBoard/addCustomerPageAbove'),
}
