import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { DictEntry } from '@/records/dictEntry'

/** An overdue order and what was said about it. */
interface OverdueOrder {
  custName: string
  documentNum: string
  medicalPushTime?: string
  astStartTime?: string
  lastConfigTime?: string
  expectedDays: number
  expectedReason?: string
  remark?: string
  /** File group of the photos. */
  expectedPicture: Id
  /** "30": the photos stay. */
  status?: Code
}

/** Reasons for an overdue order. */
export const overdue = {
  /** False when it is overdue. */
  checkOrderOverdue: get.path<boolean>(
    (workOrderId) => `/assistive/bizExpectedRecord/checkOrderOverdue/${part(workOrderId)}`,
  ),
  getExpectedOrder: get.path<OverdueOrder>(
    (workOrderId) => `/assistive/bizExpectedRecord/expectedOrder/${part(workOrderId)}`,
  ),
  getOverdueReason: get<DictEntry[]>('/system/dict/data/type/sys_overdue_reason'),
  setOrderExpected: post<unknown, { workOrderId: Id; expectedReason: string; expectedRemark: string }>(
    '/assistive/workOrder/orderExpected',
  ),
}
