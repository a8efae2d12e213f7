import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Sign-in, signatures and completion of an evaluation. */
export const informationProviderSign = {
  deleteSign: post<unknown, Id[]>('/valuation/picture/deleteByBizIdList'),
  getId: post<unknown, object>('/valuation/picture/signPictureInfo'),
  submitPhoto: post<unknown, { fileBase64Str: string; bizId: Id }[]>('/file/batchUploadFileByBase64'),
  workOrderOk: post<unknown, object>('/valuation/valuationWorkOrder/completeValuation'),
  workOrderSign: post<unknown, object>('/valuation/valuationWorkOrder/signIn'),
  workOrderSignOut: post<unknown, object>('/valuation/valuationWorkOrder/completeValuation'),
}
