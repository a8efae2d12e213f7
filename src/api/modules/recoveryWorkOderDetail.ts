import { get, part, post } from '@/api/endpoint'
import type { BizFile } from '@/records/bizFile'
import type { Id } from '@/records/codes'
import type { LeasedDevice } from '@/records/leasing/leaseDevice'
import type { OrderCustomer } from '@/records/leasing/serviceWorkOrder'

/** Detail of a recycling order. */
export const recoveryWorkOderDetail = {
  queryAssistivePhotoList: get.path<BizFile[]>(
    (workOrderId) => `/assistive/allo/queryAssistivePhotoList/${part(workOrderId)}`,
  ),
  queryRecyclingWorkPage: post<
    { bizCustomerVo: OrderCustomer; bizAssistiveOrderDtos: LeasedDevice[] },
    { workOrderId: Id }
  >('/assistive/allo/queryRecyclingWorkPage'),
}
