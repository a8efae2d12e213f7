import { get, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Request for samples. */
export const sampleRequest = {
  getAstList: get('assistive/allo/getAstList'),
  submit: post<unknown, { deliveryPointId: Id; params: string; operIdentification: Id }>(
    'assistive/saleOrder/createSampleSaleOrder',
  ),
}
