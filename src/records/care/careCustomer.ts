import { sameCode, type Code, type Id, type Labels } from '@/records/codes'

/** What a customer's plan of the month holds. */
export interface CustCarePlan {
  /** Visits that the benefit grants. */
  enjoyBenefitsFrequency?: number
  custPlanFrequency?: number
  /** Hours. */
  custPlanTime?: number
  custRemainingFrequency?: number
  custRemainingTime?: number
}

/** A long-term-care customer. Every value but the id may be missing. */
export interface CareCustomer {
  careCustId: Id
  zoneId?: Id
  careCustName?: string
  /** "0" male, "1" female */
  sex?: Code
  age?: number
  phone?: string
  archiveNumber?: string
  /** `INSURED_TYPES` */
  insuredType?: Code
  disabilityGrade?: Code
  disabilityGradeName?: string
  /** The benefit a month, in yuan. */
  enjoyAmount?: number
  documentNum?: string
  /** The agent who acts for the customer. */
  familyMember?: string
  familyMemberPhone?: string
  familyDocumentNum?: string
  address?: string
  avatar?: string | null
  isEnjoyAssistiveService?: Code
  /** `RECOMMEND_RESULTS` */
  recommendResult?: Code
  refuseReason?: string
  assistiveRequestTime?: string
  remark?: string
  /** `CUSTOMER_STATUSES` */
  customerStatus?: Code
  /** 1 when newly pushed by the medical insurance. */
  isNewCustomer?: Code
  medicalPushTime?: string
  /** The last visit. */
  lastTime?: string
  /** The special report in force (`REPORT_TYPES` of `reportTypes`), as text. */
  reportType?: Code
  /** Handed on unchanged to the plan choice and the booking. */
  reportTime?: string
  custCarePlanVo?: CustCarePlan

  /** The booked order, with `customerStatus` 2. */
  careOrderId?: Id
  carePlanId?: Id | null
  custId?: Id
  implStatus?: Code
  careOrderSignStatus?: Code
  appointTime?: string
  planContentDesc?: string
  /** Minutes. */
  planServiceDuration?: number
}

export const INSURED_TYPES: Labels = { 1: '城乡居民', 2: '城镇职工' }

/** A special report in force gives the customer its own code. */
export const CUSTOMER_STATUSES: Labels = {
  1: '待预约',
  2: '待执行',
  3: '住院',
  4: '外出',
  8: '入住非协议机构',
  10: '暂停服务',
  11: '复评取消长护险',
}

/** The special report that tells of a customer, or its cancellation. */
export interface SpecialReport {
  careCustId: Id
  /** 0 when the page was opened without one. */
  reportType: Code
  /** When it happened. */
  reportTime: string
  remark?: string
  /** The stored photos' addresses. */
  urls: string[]
  /** The home-visit line's project. */
  projectId?: Id
}

/** States in which a customer cannot be booked and the report can be cancelled. */
const ABSENCES = [3, 4, 8, 10]
export const isAbsent = (code: Code | undefined) => ABSENCES.some((absence) => sameCode(absence, code))

/** Whether a customer's assistive-device service was recommended, and what came of it. */
export const RECOMMEND_RESULTS: Labels = {
  0: '未推荐',
  1: '用户拒绝',
  2: '用户同意',
  3: '用户考虑中',
  4: '已提交辅具申请',
}

export interface Recommendation {
  careCustId: Id
  recommendResult: 1 | 3 | 4
  /** With result 1. */
  refuseReason: string
  /** With result 4. */
  assistiveRequestTime: string
}
