import { post } from '@/api/endpoint'
import type { BoardFigures, BoardPeriod, BoardQuery, CustomerHistory } from '@/records/care/board'
import type { FigureNode } from '@/records/figures'

type ServedQuery = Omit<BoardQuery, 'type'> & { disabilityGrade: string }

/** Served customers, by region and store. */
export const serviceCustomer = {
  getCareCustomerDetailsTree: post<FigureNode[], ServedQuery & BoardPeriod>(
    '/careorder/careAppDataBoard/careCustomerDetailsTree',
    { timeout: 30000 },
  ),
  getChartData: post<CustomerHistory, BoardQuery>('/careorder/careAppDataBoard/effectiveCustomersLineChart'),
  getStaticData: post<{ storeAllName: string; topSummary: BoardFigures }, ServedQuery>(
    '/careorder/careAppDataBoard/unenjoyedAssistiveDetailsTotal',
  ),
  getTreeData: post<FigureNode[], ServedQuery>('/careorder/careAppDataBoard/unenjoyedAssistiveDetailsTree'),
}
