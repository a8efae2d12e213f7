import { get, part, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { DictEntry } from '@/records/dictEntry'

/** Reasons for an overdue order. */
export const overdue = {
  checkOrderOverdue: get.path<boolean>(
    (workOrderId) => `/assistive/bizExpectedRecord/checkOrderOverdue/${part(workOrderId)}`,
  ),
  getExpectedOrder: get.path(
    (workOrderId) => `/assistive/bizExpectedRecord/expectedOrder/${part(workOrderId)}`,
  ),
  getOverdueReason: get<DictEntry[]>('/system/dict/data/type/sys_overdue_reason'),
  setOrderExpected: post<unknown, { workOrderId: Id; expectedReason: string; expectedRemark: string }>(
    '/assistive/workOrder/orderExpected',
  ),
}
