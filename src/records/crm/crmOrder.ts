import { sameCode, type Code, type Id } from '@/records/codes'
import { dayText } from '@/utils/date'

/** How far a follow-up order is. */
export const CREATED = '10'
export const SIGNED_IN = '20'
/** Its content stands: a home visit is only signed out. */
export const LOCKED = '30'
export const FINISHED = '40'

/** One follow-up of one customer, by phone or at home. */
export interface CrmOrder {
  orderId: Id
  custId: Id
  custName?: string
  phone?: string
  address?: string
  /** The customer's type; the general variant tells its name. */
  custType?: Code
  custTypeName?: string
  /** `folowUpTypeEnum` */
  type: Code
  status: Code
  appointTime?: string
  /** Of the follow-up before. */
  lastAppointTime?: string
  lastFollowerStatus?: Code
  followerStatus?: Code
  nextType?: Code
  nextAppointTime?: string
  intentionBusiness?: string
  remark?: string
  followerName?: string
  voiceUrl?: string
  /** Whole seconds. */
  voiceTime?: Code
  voiceStatus?: Code
  /** The file group of a home visit's photo. */
  inServicePicture?: Id
  signInAddr?: string
  signOutTime?: string
}

/** Under this name the service keeps the photos of home visits. */
export const CRM_TABLE = 'crm'

/** Nobody has begun it, and its day has passed. */
export const isOverdue = ({ status, appointTime = '' }: CrmOrder, today = new Date()) =>
  sameCode(status, CREATED) && Boolean(appointTime) && appointTime.slice(0, 10) < dayText(today)

/** The recording has to be supplied again. */
export const lacksRecording = ({ voiceStatus }: CrmOrder) => ['10', '20'].includes(String(voiceStatus))
