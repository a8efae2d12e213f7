import { get, part, post } from '@/api/endpoint'
import type { BizFile } from '@/records/bizFile'
import type { Id } from '@/records/codes'

/** Detail of a recycling order. */
export const recoveryWorkOderDetail = {
  queryAssistivePhotoList: get.path<BizFile[]>(
    (workOrderId) => `/assistive/allo/queryAssistivePhotoList/${part(workOrderId)}`,
  ),
  queryRecyclingWorkPage: post<unknown, { workOrderId: Id }>('/assistive/allo/queryRecyclingWorkPage'),
}
