import type { Spot } from '../map.ts'

/** The two variants of the customer relations. Each has customers and orders of its own, under addresses of its own. */
export type Variant = 'crm' | 'kelt'

export interface Customer {
  custId: string
  custName: string
  type: string
  phone: string
  documentNum: string
  sex: string
  zoneId: string
  storeId: string
  address: string
  remark: string
  finalDisabilityGrade: string
  intentionBusiness: string
  /** Who entered the customer, and who follows up: nobody once given up. */
  referrerId: string
  followerId: string
  followerStatus: string
  createTime: string
  lastTime: string
  conversionTime?: string
  /** What the customer was won for: "20" to "23". */
  conversion?: string
  conversionScore?: number
  /** Where the customer lives. */
  spot: Spot
}

export const CREATED = '10'
export const SIGNED_IN = '20'
export const LOCKED = '30'
export const FINISHED = '40'
export const PHONE = '10'
export const HOME_VISIT = '20'
/** The follow-up of a customer has ended: none is planned. */
export const CLOSED = '40'

export interface Order {
  orderId: string
  custId: string
  type: string
  status: string
  appointTime: string
  followerId: string
  followerName: string
  followerStatus: string
  nextType: string
  nextAppointTime: string
  intentionBusiness: string
  remark: string
  voiceUrl: string
  voiceTime: number
  /** "10" while the recording is missing, "30" once it is there. */
  voiceStatus: string
  /** The file group of the visit's photo: there is one from the sign-in on. */
  inServicePicture: string
  signInAddr: string
  signOutAddr: string
  signOutTime: string
}

export const customerTypes = [
  { custTypeId: '8101', custTypeName: '养老机构' },
  { custTypeId: '8102', custTypeName: '社区居委会' },
  { custTypeId: '8103', custTypeName: '医疗机构' },
  { custTypeId: '8104', custTypeName: '企业单位' },
]
