import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Detail of a configuration order, in one answer. */
export const assistiveWorkOderDetail = {
  getAssistiveDetail: post<unknown, { workOrderId: Id }>('/assistive/allo/queryConfigureWorkPage'),
}
