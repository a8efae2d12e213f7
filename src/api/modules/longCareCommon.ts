import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

export interface Store {
  storeId: Id
  storeName: string
  zoneId: Id
}

/** Lists that the long-term-care managers' boards share. */
export const longCareCommon = {
  getDisabilityGradeList: post<string[], { zoneIdList: Id[]; storeIdList: Id[] }>(
    '/careorder/careAppDataBoard/getDisabilityGradeListNoAuth',
  ),
  getStoreList: post<Store[]>('/assistive/bizCustomerClue/queryStoreByUserId'),
}
