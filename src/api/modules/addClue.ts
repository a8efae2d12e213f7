import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { Store } from './longCareCommon'

/** New clues, with the stores and staff to choose from. */
export const addClue = {
  addClue: post<unknown, object>('/assistive/bizCustomerClue/add'),
  getPersonnel: post<unknown, { storeIds: Id[] }>('/system/saleStaff/simpleListSaleStaff'),
  getStoreList: post<
    Pick<Store, 'storeId' | 'storeName'>[],
    { zoneIds: Id[] } | { params: { zoneIdList: Id[] } }
  >('/assistive/store/get-simple-list'),
  newAddClue: post<unknown, object>('/careorder/careCustomerClue/add'),
  queryStoreByUserId: post<Store[]>('/assistive/bizCustomerClue/queryStoreByUserId'),
}
