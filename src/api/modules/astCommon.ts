import { del, post, type Guarded, type Paged } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { Figures } from '@/records/figures'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'
import type { PeriodQuery } from '@/records/periodQuery'
import type { RingPart, TrendPoint } from '@/records/trend'
import type { Zone } from '@/records/zone'
import type { Store } from './longCareCommon'

interface FollowUp {
  custId: Id
  /** The open return visit. */
  followUpId?: Id | null
  intention: Code
  followUpMark: string
  nextFollowUpTime: string
  nextFollowUpMark: string
  cancel: 0 | 1
  cancelReason: string
  urls: string[]
}

/** An unset filter is null, an empty text or an empty list. */
interface CustomerFilter {
  nameOrPhone: string
  customerStatus: Code | null
  intention: Code | null
  insuredType: Code
  disabilityGrade: Code
  surplusAmountMin: Code | null
  surplusAmountMax: Code | null
  disabilityGradeList: Code[]
  buyAstIdList: Id[]
  enableAstIdList: Id[]
  insuredTypeList: Code[]
  isConfig: boolean | null
  isSpecialReport: boolean | null
  isContinuousPurchase: boolean | null
  interruptionPurchasing: boolean | null
  astId: Id
  loginRoleKey: string | null
}

/** What the customer filters offer. */
type FilterChoices = Record<
  'gradeType' | 'purchaseAssistiveType' | 'insuredType' | 'assistiveType',
  { label: string; value: Code }[]
>

/** The points of one configuration. */
interface PointsEntry {
  custId: Id
  custName: string
  /** 1 bought: the visit's times count; 2 leased: those of the lease. */
  astType: Code
  astNames: string
  signInTime?: string
  signOutTime?: string
  startDate?: string
  endDate?: string
  point: number
}

type NamedZone = Pick<Zone, 'zoneId' | 'zoneName'>

/** A store's sales of the month and the week, in yuan and orders. */
interface ZoneSales extends Store {
  targetPrice: number
  curPrice: number
  curPerson: number
  weekPrice: number
  weekPerson: number
  pricePie: RingPart[]
}

/** What the leasing boards and customer lists share: regions, customers, points, the ID-digit check. */
export const astCommon = {
  /** 0 when the board's role is not the user's own. */
  checkIsSelf: post<number, { loginRoleKey: string; roleKey: string | null }>('/assistive/adapt/checkIsSelf'),
  deletePhoto: del<unknown, { url: string }>('/assistive/adapt/delReportPhotoByUrl'),
  followUpSubmit: post<unknown, FollowUp>('/assistive/adapt/followUpAdd'),
  getCity: post<Record<'province' | 'city' | 'region', NamedZone[]>, { loginRoleKey: string }>(
    '/assistive/adapt/queryCityAuth',
  ),
  /** null asks for all cities. */
  getCityByParent: post<NamedZone[], { parentId: Id | null; loginRoleKey: string }>(
    '/assistive/adapt/queryCityByParent',
  ),
  getGoToList: post<
    { zoneData: ZoneSales[] },
    { roleKey: string; tmpZoneId?: Id; zoneName?: string; isSelf?: boolean }
  >('/assistive/adapt/queryCityInfoAll'),
  getHaveDocument: post<unknown, Guarded>('/assistive/adapt/checkHaveDocument'),
  /** The number comes back when it is the user's own. */
  getIsDocument: post<{ documentNum?: string | null } | null, Guarded<{ documentNum: string }>>(
    '/assistive/adapt/checkByDocument',
  ),
  getLeaderData: post<
    Figures & { lineChartList?: TrendPoint[] },
    { loginRoleKey: string; roleKey: null; zoneId: Id; storeId?: Id }
  >('/assistive/adapt/leaderHomePage'),
  getList: post<AssistiveCustomerRow[], Paged<CustomerFilter>>('/assistive/adapt/listAllCustomer'),
  getPoint: post<number, Paged<PeriodQuery>>('/assistive/balance/getPoint'),
  getPointDetails: post<PointsEntry[], Paged<PeriodQuery>>('/assistive/balance/getPointDetails'),
  getUserInfo: post<AssistiveCustomerRow, { custId: Id }>('/assistive/adapt/custById'),
  getZoneDetail: post<Figures[], { zoneId: Id; type: Code }>('/assistive/adapt/queryWeekDetailByCity'),
  listAllCustomerConditional: post<FilterChoices>('/assistive/adapt/listAllCustomerConditional'),
  listAllCustomerStatus: post('/assistive/adapt/listAllCustomerStatus'),
  searchCity: post<
    (NamedZone & { num: number })[],
    { type: Code; pZoneId: Id | null; cZoneId: Id | null; rZoneId: Id | null; loginRoleKey: string }
  >('/assistive/adapt/queryDetailByCity'),
  submit: post<unknown, { custId: Id; reportType: Code; reportTime: string; urls: string[] }>(
    '/assistive/adapt/reporting',
  ),
}
