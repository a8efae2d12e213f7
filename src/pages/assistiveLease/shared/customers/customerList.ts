import { api } from '@/api'
import type { Paged } from '@/api/endpoint'
import { $storage } from '@/platform/storage'
import type { CustomerFilters } from '@/records/leasing/customerFilters'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'
import type { ApiResult } from '@/utils/request'

/** What the user looks for: a text, or a level of intention with a name and a number. */
export interface Search {
  text: string
  /** 0 all, 1 to 6 the levels A to F. */
  intention: number
  name: string
  phone: string
}

type Rows = Promise<ApiResult<AssistiveCustomerRow[]>>

/** A list of the sales person's customers, as a page of its own shows it. */
export interface CustomerList {
  title: string
  searchBy: 'text' | 'person'
  load: (search: Search, page: Paged) => Rows
  /** Loads anew on return though nothing has been changed above: always, or unless the user has looked at a customer. */
  anew?: 'always' | 'unless looked'
  /** Cards show what was configured last month, and register return visits. */
  lastMonth?: boolean
  /** Cards name all that the customer may still enjoy. */
  wholeOffer?: boolean
  /** Cards tell return visits by their days. */
  visitDays?: boolean
}

type PersonQuery = Paged<{ intention: number; custName: string; familyMemberPhone: string }>

const byPerson =
  (load: (query: PersonQuery) => Rows): CustomerList['load'] =>
  ({ intention, name: custName, phone: familyMemberPhone }, page) =>
    load({ intention, custName, familyMemberPhone, ...page })

/** A sales person's own customers; managers see those of their role. */
const roleKey = () => {
  const key = $storage.get('roleKey')
  return !key || key === 'sps' ? null : key
}

export const allCustomers = (filters: () => CustomerFilters): CustomerList => ({
  title: '我的客户',
  searchBy: 'text',
  anew: 'unless looked',
  load({ text: nameOrPhone }, page) {
    const { customerStatus, intention, grades, bought, enjoyable, insuredTypes, ...chosen } = filters()
    return api.astCommon.getList({
      nameOrPhone,
      customerStatus,
      intention,
      insuredType: '',
      disabilityGrade: '',
      surplusAmountMin: null,
      surplusAmountMax: null,
      disabilityGradeList: grades,
      buyAstIdList: bought,
      enableAstIdList: enjoyable,
      insuredTypeList: insuredTypes,
      isConfig: chosen.configured,
      isSpecialReport: null,
      isContinuousPurchase: chosen.continuous,
      interruptionPurchasing: null,
      astId: '',
      ...page,
      loginRoleKey: roleKey(),
    })
  },
})

/** An empty value filters nothing. */
export interface InterruptionFilter {
  reportType: string
  isThisMonthConfigured: '' | 'yes' | 'no'
}

export const buySuspend = (filter: InterruptionFilter): CustomerList => ({
  title: '持续购买客户购买中断',
  searchBy: 'text',
  load: ({ text: nameOrPhone }, page) =>
    api.buySuspend.getList({
      nameOrPhone,
      reportType: filter.reportType,
      isThisMonthConfigured: filter.isThisMonthConfigured && filter.isThisMonthConfigured === 'yes',
      ...page,
    }),
})

export const lastMonthBuy: CustomerList = {
  title: '上月购买',
  searchBy: 'person',
  load: byPerson(api.lastMonthBuy.getList),
  anew: 'always',
}

export const visitList: CustomerList = {
  title: '回访清单',
  searchBy: 'person',
  load: byPerson(api.visitList.getList),
  anew: 'always',
  visitDays: true,
}

export const leaseWarning: CustomerList = {
  title: '租期预警',
  searchBy: 'person',
  load: byPerson(api.leaseWarning.getList),
  anew: 'always',
  visitDays: true,
}

export const excavate = (disabilityGrade: string): CustomerList => ({
  title: '待挖掘',
  searchBy: 'person',
  load: byPerson((query) => api.excavate.getList({ ...query, disabilityGrade })),
  wholeOffer: true,
})

export const noPurchaseThisMonth: CustomerList = {
  title: '月度待购买',
  searchBy: 'text',
  load: ({ text: nameOrPhone }, page) =>
    api.noPurchaseThisMonth.getMonthlyPendingPurchases({ nameOrPhone, ...page }),
  lastMonth: true,
}
