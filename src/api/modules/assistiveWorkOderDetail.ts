import { post } from '@/api/endpoint'
import type { BizFile } from '@/records/bizFile'
import type { Id } from '@/records/codes'
import type { AssistiveCustomer } from '@/records/leasing/assistiveCustomer'

/** Detail of a configuration order, in one answer. */
export const assistiveWorkOderDetail = {
  getAssistiveDetail: post<
    { bizCustomerVo: AssistiveCustomer; buys: object[]; leases: object[]; bizFileVos: BizFile[] },
    { workOrderId: Id }
  >('/assistive/allo/queryConfigureWorkPage'),
}
