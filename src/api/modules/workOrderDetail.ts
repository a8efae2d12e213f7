import { get, part, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Detail of a configuration order, and replacement of its devices. */
export const workOrderDetail = {
  getBuyList: get.path((workOrderId) => `/assistive/allo/queryAssistiveBuyList/${part(workOrderId)}`),
  getCardInfo: post<unknown, { astProductId: Id; astId: Id }>('/assistive/allo/requisitionListByAstId'),
  getLeaseList: get.path((workOrderId) => `/assistive/allo/queryAssistiveLeaseList/${part(workOrderId)}`),
  getServicerPhoto: get.path((bizId) => `/assistive/allo/queryAssistivePhotoList/${part(bizId)}`),
  getUserInfo: get.path((workOrderId) => `/assistive/allo/getCustByWorkOrderId/${part(workOrderId)}`),
  isFirst: get.path((workOrderId) => `/assistive/allo/verifyReplaceAssistive/${part(workOrderId)}`),
  submit: post<unknown, { params: string; operIdentification: Id }>('/assistive/allo/replaceAssistive'),
}
