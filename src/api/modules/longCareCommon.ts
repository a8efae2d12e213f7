import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Lists that the long-term-care managers' boards share. */
export const longCareCommon = {
  getDisabilityGradeList: post<unknown, { zoneIdList: Id[]; storeIdList: Id[] }>(
    '/careorder/careAppDataBoard/getDisabilityGradeListNoAuth',
  ),
  getStoreList: post('/assistive/bizCustomerClue/queryStoreByUserId'),
}
