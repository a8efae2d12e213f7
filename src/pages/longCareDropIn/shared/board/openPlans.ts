/*
 * Describes the page of plans still open in a month: a bar chart by grade, totals, and a table by
 * region. The chart depends on the scope and the month alone, while totals and rows also follow
 * the chosen grade and insured type. All three requests take their region and month from
 * `monthOf`, so they cover the same period. The chart's mapping and title are exported for use
 * apart from this page.
 */
import { api } from '@/api'
import type { Chosen } from '@/flows/board/drill'
import { part } from '@/flows/usePanel'
import type { GradePlans } from '@/records/care/board'
import { drawn, type ChartData } from '@/records/trend'
import { grade, insuredType, month } from './fields'
import type { RegionTable } from './RegionPage.vue'
import type { BoardScope } from './scope'

/**
 * Undefined passes through unrounded, so a missing value does not become NaN; 7.6 becomes 8.
 */
const wholeHours = (hours?: number) => hours && Math.round(hours)

/** The customers of each grade whose plans are open, and the whole hours that are left. */
export const openPlansChart = (grades: GradePlans[] | null): ChartData => ({
  categories: (grades ?? []).map((one) => one.disabilityGradeName ?? ''),
  series: [
    { name: '人数（人）', values: (grades ?? []).map((one) => drawn(one.peopleNum)) },
    {
      name: '剩余时长（小时）',
      values: (grades ?? []).map((one) => wholeHours(drawn(one.serviceTime))),
    },
  ],
})
export const OPEN_PLANS_TITLE = '服务对象人员构成及剩余时长'

/**
 * `month` here is the chosen value, not the imported field of that name.
 */
const monthOf = ({ areaIdList }: BoardScope, { month }: Chosen) =>
  ({ areaIdList, timeType: '3', time: month }) as const

/** What the plans of a month still hold, by region. A second page shows the same without the chart. */
export const openPlans: RegionTable = {
  title: '本月未完成计划',
  chart: {
    title: OPEN_PLANS_TITLE,
    bars: true,
    // Grade and insured type are left out on purpose of the query: the chart itself compares the
    // grades, and its month field stands above it.
    load: (scope, chosen) =>
      part(api.noPlanForMonth.getDoubleLine(monthOf(scope, chosen)), (data) => ({
        chart: openPlansChart(data),
      })),
  },
  fields: [{ ...month, aboveChart: true }, grade, insuredType],
  // Totals and rows are two requests with one query, so both halves answer the same filters. Null
  // data becomes an empty object or list, which clears what an earlier choice showed.
  load(scope, chosen) {
    const query = {
      disabilityGradeName: chosen.grade,
      insuredType: chosen.insuredType,
      ...monthOf(scope, chosen),
    }
    return [
      part(api.noPlanForMonth.getStaticData(query), (data) => ({ totals: data ?? {} })),
      part(api.noPlanForMonth.getTreeData(query), (data) => ({ rows: data ?? [] })),
    ]
  },
  totals: [
    { label: '总计：' },
    { label: '未完成计划客户：', field: 'peopleNum', unit: '人' },
    { label: '剩余次数：', field: 'planNum', unit: '次' },
    { label: '剩余时长：', field: 'serviceTime', unit: '小时' },
  ],
  columns: [
    { label: '未完成计划客户', field: 'unFinishedCustomerCount' },
    { label: '剩余次数', field: 'unFinishedPlanCount' },
    { label: '剩余时长', field: 'unFinishedPlanTime' },
  ],
  storePage: '/pages/longCareDropIn/longCareManege/components/noPlanForMonthDetail',
  nursingAlone: true,
}
