/*
 * Describes a board page as data: a chart line, one period field, totals and columns. The chart is
 * loaded by scope alone, while the table's request adds the chosen period; `line` and `figures`
 * shape the two answers for the page.
 */
import { api } from '@/api'
import { part } from '@/flows/usePanel'
import { periodQuery } from '@/records/periodQuery'
import { figures, line } from './answers'
import type { StoreTable } from './StorePage.vue'
import { period } from './fields'

/** New customers: the same table for an area and for a store. */
export const addedCustomers: StoreTable = {
  title: '新增客户',
  chart: {
    turnAbove: 3,
    load: (scope) => part(api.zjlDetails.getLeaderHomePageAddCustNumLine(scope), line('新增')),
  },
  fields: [period],
  load: (scope, chosen) => [
    part(api.zjlDetails.getLeaderHomePageAddCustNum({ ...scope, ...periodQuery(chosen.period) }), figures),
  ],
  totals: [{ label: '总计：' }, { label: '新增客户：', field: 'addServiceNum', unit: '人' }],
  columns: [
    { label: '有效客户数', field: 'effectiveCustNum' },
    { label: '新增客户', field: 'addServiceNum' },
  ],
}
