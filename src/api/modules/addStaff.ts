import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { DictEntry } from '@/records/dictEntry'
import type { NewValuationCustomer } from '@/records/evaluation/customer'
import type { Zone } from '@/records/zone'

/** Customer form of the evaluations, with its regions and dictionaries. */
export const addStaff = {
  addStaff: post<unknown, object>('/valuation/valuationCustomer/addValuationCustomerAPP'),
  addValuationCustomer: post<unknown, NewValuationCustomer>(
    '/valuation/valuationCustomer/addValuationCustomer',
  ),
  /** Code 601 is a warning that the user may override. */
  checkCustomerArea: get.path(
    ({ projectId, city, zoneId }: { projectId: Id | null; city: string; zoneId: Id }) =>
      `/valuation/valuationCustomer/checkValuationCustomerCityAndZone?projectId=${part(projectId)}&city=${part(city)}&zoneId=${part(zoneId)}`,
  ),
  getAreaAll: post<Zone[]>('/system/zone/listAll'),
  getAreaByGrade: post<Zone[], { parentId: Id; zoneGrade: Code }>('/system/zone/listAllByGrade'),
  getInsuredType: get<DictEntry[]>('/system/dict/data/type/sys_insured_type'),
  getNationType: get<DictEntry[]>('/system/dict/data/type/ass_nation_type'),
  getUserSex: get<DictEntry[]>('/system/dict/data/type/sys_user_sex'),
}
