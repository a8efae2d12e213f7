import type { CareOrderCounts } from '@/records/care/nurseHome'

/** The orders by state, and the tab of the work-order list that each opens. */
export const ORDER_COUNTERS: {
  label: string
  count: Exclude<keyof CareOrderCounts, 'thisMonthFinishedCount'>
  index: number
}[] = [
  { label: '待确认工单', count: 'toBeConfirmedCount', index: 1 },
  { label: '待执行工单', count: 'unExecutedCount', index: 2 },
  { label: '审核拒绝工单', count: 'auditRefuseCount', index: 5 },
  { label: '待审核工单', count: 'unAuditCount', index: 3 },
]
