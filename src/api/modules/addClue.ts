import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { CustomerClue } from '@/records/customerClue'
import type { Store } from './longCareCommon'

/** New clues, with the stores and staff to choose from. */
export const addClue = {
  addClue: post<unknown, Partial<CustomerClue>>('/assistive/bizCustomerClue/add'),
  getPersonnel: post<{ userId: Id; nickName: string }[], { storeIds: Id[] }>(
    '/system/saleStaff/simpleListSaleStaff',
  ),
  getStoreList: post<
    Pick<Store, 'storeId' | 'storeName'>[],
    { zoneIds: Id[] } | { params: { zoneIdList: Id[] } }
  >('/assistive/store/get-simple-list'),
  newAddClue: post<unknown, Partial<CustomerClue>>('/careorder/careCustomerClue/add'),
  queryStoreByUserId: post<Store[]>('/assistive/bizCustomerClue/queryStoreByUserId'),
}
