import { get, part, post, type Guarded } from '@/api/endpoint'
import type { BizFile } from '@/records/bizFile'
import type { Id } from '@/records/codes'
import type { BoughtDevice, LeasedDevice } from '@/records/leasing/leaseDevice'
import type { ProductCard } from '@/records/leasing/productCard'
import type { OrderCustomer } from '@/records/leasing/serviceWorkOrder'

/** Detail of a configuration order, and replacement of its devices. */
export const workOrderDetail = {
  getBuyList: get.path<BoughtDevice[]>(
    (workOrderId) => `/assistive/allo/queryAssistiveBuyList/${part(workOrderId)}`,
  ),
  /** What a bought device can be exchanged for; `astProductId` is that device. */
  getCardInfo: post<{ buy: (ProductCard & { astProductId: Id })[] }, { astProductId: Id; astId: Id }>(
    '/assistive/allo/requisitionListByAstId',
  ),
  getLeaseList: get.path<LeasedDevice[]>(
    (workOrderId) => `/assistive/allo/queryAssistiveLeaseList/${part(workOrderId)}`,
  ),
  getServicerPhoto: get.path<BizFile[]>((bizId) => `/assistive/allo/queryAssistivePhotoList/${part(bizId)}`),
  getUserInfo: get.path<OrderCustomer>(
    (workOrderId) => `/assistive/allo/getCustByWorkOrderId/${part(workOrderId)}`,
  ),
  isFirst: get.path((workOrderId) => `/assistive/allo/verifyReplaceAssistive/${part(workOrderId)}`),
  submit: post<unknown, Guarded<{ params: string }>>('/assistive/allo/replaceAssistive'),
}
