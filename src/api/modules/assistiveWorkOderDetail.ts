import { post } from '@/api/endpoint'
import type { BizFile } from '@/records/bizFile'
import type { Id } from '@/records/codes'
import type { AdaptAdvice } from '@/records/leasing/adaptAdvice'
import type { OrderCustomer } from '@/records/leasing/serviceWorkOrder'

/** Detail of an adaptation, in one answer. */
export const assistiveWorkOderDetail = {
  getAssistiveDetail: post<
    { bizCustomerVo: OrderCustomer; buys: AdaptAdvice[]; leases: AdaptAdvice[]; bizFileVos: BizFile[] },
    { workOrderId: Id }
  >('/assistive/allo/queryConfigureWorkPage'),
}
