import type { Code, Id } from '@/records/codes'

/** Customer types of the first variant. The general one has a list of its own (`CrmCustomerType`). */
export const POTENTIAL = '10'
export const ENTERPRISE = '20'
export const CUSTOMER_TYPES = { [POTENTIAL]: '潜在客户', [ENTERPRISE]: '政企客户' } as const

/** A customer of the CRM, won or to be won. */
export interface CrmCustomer {
  custId: Id
  custName: string
  type: Code
  phone?: string
  documentNum?: string
  age?: Code
  sex?: Code
  zoneId?: Id
  zoneName?: string
  storeId?: Id
  storeName?: string
  address?: string
  remark?: string
  finalDisabilityGrade?: string
  /** Codes joined by ",". */
  intentionBusiness?: string
  /** Who entered the customer, and who follows up. */
  referrerId?: Id
  followerId?: Id
  /** How far the follow-up is; the general variant calls it `status`. */
  followerStatus?: Code
  status?: Code
  createTime?: string
  /** Of the last follow-up. */
  lastTime?: string
  /** Of a recommended customer who has been won, and the points for it. */
  conversionTime?: string
  conversionScore?: number
}

/** A customer type of the general variant. */
export interface CrmCustomerType {
  custTypeId: Id
  custTypeName: string
}

/** What has come of a period. */
export interface CrmCustomerStatistics {
  newCustNum: number
  homeFollowNum: number
  phoneFollowNum: number
  assistiveNum: number
  valuationNum: number
  careNum: number
  projectNum: number
  referrerNum: number
}
