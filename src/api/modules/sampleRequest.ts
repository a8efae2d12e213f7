import { get, post, type Guarded } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { DeviceOffer } from '@/records/leasing/productCard'

/** Request for samples. */
export const sampleRequest = {
  getAstList: get<DeviceOffer>('assistive/allo/getAstList'),
  submit: post<unknown, Guarded<{ deliveryPointId: Id; params: string }>>(
    'assistive/saleOrder/createSampleSaleOrder',
  ),
}
