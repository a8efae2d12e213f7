import { post } from '@/api/endpoint'
import type { Base64File } from '@/records/bizFile'
import type { Id } from '@/records/codes'

/** File groups, not addresses, of the two evaluators' and the information provider's signatures. */
interface SignatureGroups {
  valuer1SignUrl: Id
  valuer2SignUrl: Id
  providerSignUrl: Id
  /** Evaluations of a project. */
  pictureInService?: Id
}

/** Sign-in, signatures and completion of an evaluation. */
export const informationProviderSign = {
  deleteSign: post<unknown, Id[]>('/valuation/picture/deleteByBizIdList'),
  getId: post<SignatureGroups, object>('/valuation/picture/signPictureInfo'),
  submitPhoto: post<unknown, Base64File[]>('/file/batchUploadFileByBase64'),
  workOrderOk: post<unknown, object>('/valuation/valuationWorkOrder/completeValuation'),
  workOrderSign: post<unknown, object>('/valuation/valuationWorkOrder/signIn'),
  /** Completes the evaluation. */
  workOrderSignOut: post<unknown, object>('/valuation/valuationWorkOrder/completeValuation'),
}
