import { post } from '@/api/endpoint'
import type { AssistiveCustomer } from '@/records/assistiveCustomer'
import type { BizFile } from '@/records/bizFile'
import type { Id } from '@/records/codes'

/** Detail of a configuration order, in one answer. */
export const assistiveWorkOderDetail = {
  getAssistiveDetail: post<
    { bizCustomerVo: AssistiveCustomer; buys: object[]; leases: object[]; bizFileVos: BizFile[] },
    { workOrderId: Id }
  >('/assistive/allo/queryConfigureWorkPage'),
}
