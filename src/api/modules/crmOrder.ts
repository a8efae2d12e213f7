import { crmOrders } from '@/api/crmVariants'
import { get } from '@/api/endpoint'
import type { DictEntry } from '@/records/dictEntry'

/** CRM: follow-up orders, with staff and dictionaries. */
export const crmOrder = {
  ...crmOrders('/crm/crmOrder', 'listByQuery'),
  getDisabilityGrade: get<DictEntry[]>('/system/dict/data/type/sys_disability_grade'),
}
