import { post } from '@/api/endpoint'
import type { Base64File } from '@/records/bizFile'
import type { Id } from '@/records/codes'

/** File groups, not addresses, of the two evaluators' and the information provider's signatures. */
export interface SignatureGroups {
  valuer1SignUrl?: Id
  valuer2SignUrl?: Id
  providerSignUrl?: Id
  /** Evaluations of a project. */
  pictureInService?: Id
}

/** Where an evaluator signs in or out; empty texts without a position. */
interface SignedPlace {
  workOrderId: Id | null
  signAddr: string
  signLnglat: string
}

/** Where a project's evaluation takes place: 20 at the person's home, 10 at a central place. */
export type ValuationMethod = '20' | '10'

/** Sign-in, signatures and completion of an evaluation. */
export const informationProviderSign = {
  deleteSign: post<unknown, Id[]>('/valuation/picture/deleteByBizIdList'),
  getId: post<SignatureGroups, { workOrderId: Id | null }>('/valuation/picture/signPictureInfo'),
  submitPhoto: post<unknown, Base64File[]>('/file/batchUploadFileByBase64'),
  workOrderOk: post<unknown, object>('/valuation/valuationWorkOrder/completeValuation'),
  workOrderSign: post<unknown, SignedPlace & { valuationMethod?: ValuationMethod }>(
    '/valuation/valuationWorkOrder/signIn',
  ),
  /** Completes the evaluation. */
  workOrderSignOut: post<unknown, SignedPlace>('/valuation/valuationWorkOrder/completeValuation'),
}
