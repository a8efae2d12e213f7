import { get, post, type Guarded } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Request for samples. */
export const sampleRequest = {
  getAstList: get('assistive/allo/getAstList'),
  submit: post<unknown, Guarded<{ deliveryPointId: Id; params: string }>>(
    'assistive/saleOrder/createSampleSaleOrder',
  ),
}
