import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** New clues, with the stores and staff to choose from. */
export const addClue = {
  addClue: post<unknown, object>('/assistive/bizCustomerClue/add'),
  getPersonnel: post<unknown, { storeIds: Id[] }>('/system/saleStaff/simpleListSaleStaff'),
  getStoreList: post<unknown, { zoneIds: Id[] }>('/assistive/store/get-simple-list'),
  newAddClue: post<unknown, object>('/careorder/careCustomerClue/add'),
  queryStoreByUserId: post('/assistive/bizCustomerClue/queryStoreByUserId'),
}
