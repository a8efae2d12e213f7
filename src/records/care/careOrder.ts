import type { BizFile } from '@/records/bizFile'
import { labelOf, sameCode, type Code, type Id, type Labels } from '@/records/codes'
import type { CareCustomer } from './careCustomer'
import type { VitalSigns } from './vitalSigns'

type OrderedCustomer = Pick<
  CareCustomer,
  | 'careCustId'
  | 'careCustName'
  | 'sex'
  | 'age'
  | 'documentNum'
  | 'disabilityGradeName'
  | 'enjoyAmount'
  | 'isEnjoyAssistiveService'
  | 'phone'
  | 'familyMember'
  | 'familyMemberPhone'
  | 'familyDocumentNum'
  | 'address'
  | 'avatar'
>

/** A long-term-care order, nursing or training, as its execution pages read it. Every value may be missing. */
export interface CareOrder extends Partial<OrderedCustomer>, Partial<VitalSigns> {
  careOrderId: Id
  insuredTypeName?: string
  implStatus?: Code
  /** How far a nursing order has come on its way in (`nextStep`). */
  careOrderSignStatus?: Code
  careOrderStatus?: Code
  careOrderType?: Code
  appointTime?: string
  signInTime?: string
  signOutTime?: string
  auditStatus?: Code
  auditRefuseReason?: string
  /** The order that this one re-books; its plan is settled. */
  parentOrderId?: Id
  carePlanId?: Id | null
  /** The plan's item codes joined by ",", and their labels joined by blanks, in the same order. */
  planContent?: string
  planContentDesc?: string
  /** The items done: codes and labels, each joined by ",". */
  actualContent?: string
  actualContentDesc?: string
  /** 1 when the nurse, or the trainer, chooses among the plan's items. */
  nursingServiceChoose?: Code
  trainingServiceChoose?: Code
  /** The plan's remark on the service. */
  serviceMark?: string
  /** Planned and served hours. */
  planServiceDuration?: number
  servicedTime?: number
  surplusCurMonthFrequency?: number
  surplusCurMonthDuration?: number
  actualCurMonthFrequency?: number
  actualCurMonthDuration?: number
  performerMark?: string
  /** Address of the customer's signature. */
  sign?: string
  evaluateScore?: number
  /** Address of the customer's spoken evaluation. */
  evaluateFile?: string
  /** File groups of the photos. */
  preServicePicture?: Id
  inServicePicture?: Id
  afterServicePicture?: Id
  medicalInsurancePicture?: Id
  abnormalExplainPicture?: Id
  preServicePictureBizFiles?: BizFile[]
  abnormalExplainPictureBizFiles?: BizFile[]
}

/**
 * An order in the lists. The day list names the customer `custId`, `custName`, …, the other lists `careCustId`,
 * `careCustName`, …; read the customer through `customerOf`.
 */
export interface CareOrderRow {
  careOrderId?: Id
  carePlanId?: Id | null
  careOrderStatus?: Code
  implStatus?: Code
  careOrderSignStatus?: Code
  /** "HH:mm:ss" in the day list, else with its day. */
  appointTime?: string
  /** Minutes. */
  planServiceDuration?: number
  signInTime?: string
  signOutTime?: string
  zoneId?: Id
  reportTime?: string
  auditStatus?: Code
  /** The customer's special report in force. */
  reportType?: Code
  custId?: Id

  custName?: string
  custPhone?: string
  custAddress?: string
  disabilityGrade?: string
  /** Kilometres from where the list was asked for. */
  curDistance?: number
  overTimeTip?: string
  lastSignOutTime?: string
  medicalPushTime?: string
  enjoyBenefitsFrequency?: number
  custPlanFrequency?: number
  custRemainingFrequency?: number

  careCustId?: Id
  careCustName?: string
  phone?: string
  familyMemberPhone?: string
  address?: string
  disabilityGradeName?: string
  careOrderType?: Code
  careOrderStatusTableName?: string
  cancelTime?: string
  remark?: string
  planContentDesc?: string
  auditRefuseReason?: string
  /** The order that re-books this one. */
  childrenOrderId?: Id
  /** File group of the appeal's photos. */
  representationsPicture?: Id
  /** A date in the month for which the order is planned. */
  plannedMonth?: string
  /** The order that a customer offers and the nurse may confirm. */
  receivingOrderId?: Id
}

/** `implStatus` */
export const BOOKED = 0
export const SIGNED_IN = 1
export const SERVED = 2
export const SIGNED_OUT = 3

/** How far an order is; undefined where its record does not tell. */
export const progressOf = ({ implStatus }: { implStatus?: Code }) =>
  `${implStatus ?? ''}` === '' ? undefined : Number(implStatus)

const NEXT_STEPS = { '': 'vitalSigns', 1: 'planChoice', 2: 'execution' } as const

/** What comes next for a nursing order by its `careOrderSignStatus`; nothing for a code that is not known. */
export const nextStep = (order: { careOrderSignStatus?: Code }) =>
  NEXT_STEPS[String(order.careOrderSignStatus ?? '') as keyof typeof NEXT_STEPS] as
    (typeof NEXT_STEPS)[keyof typeof NEXT_STEPS] | undefined

/** `careOrderStatus` */
export const RECOMMENDED = '-1'
export const TO_EXECUTE = '1'
export const EXECUTED = '2'
export const CANCELLED = '3'

/** `auditStatus` */
export const AUDIT_REFUSED = '2'
const AUDIT_STATUSES: Labels = { 0: '待审核', 1: '审核通过', 2: '审核拒绝', 3: '待审核' }

type Audited = Pick<CareOrderRow, 'auditStatus'>
export const isAudited = ({ auditStatus }: Audited) => `${auditStatus ?? ''}` !== ''
export const isRefused = ({ auditStatus }: Audited) => sameCode(auditStatus, AUDIT_REFUSED)
/** Of an order that was refused: where its record does not tell the audit, the page's address is believed. */
export const isStillRefused = (order: Audited = {}) => !isAudited(order) || isRefused(order)

export const auditLabel = (order: { auditStatus?: Code }, otherwise = '待审核') =>
  labelOf(AUDIT_STATUSES, order.auditStatus, otherwise)

const DAY_LABELS: Labels = { [TO_EXECUTE]: '待执行', [EXECUTED]: '已执行' }

/** The state of an order among a day's orders; anything else is still to be booked. */
export const dayLabel = (order: { careOrderStatus?: Code }, otherwise = '待预约') =>
  labelOf(DAY_LABELS, order.careOrderStatus, otherwise)

/** Progress as the older list names it; an order not signed in shows nothing. */
export const IMPL_STATUSES: Labels = { 1: '已签到', 2: '已服务', 3: '已签退' }

/** A service item of an order's plan. */
export interface PlanItem {
  label: string
  /** A plan can lack it. */
  code?: string
  /** What the check boxes know it by: the code, else the label. */
  name: string
}

const split = (text: string | undefined, by: string) => (text ? text.split(by) : [])

/** Codes and labels belong together by their place. */
export function planItems(order: Pick<CareOrder, 'planContent' | 'planContentDesc'>): PlanItem[] {
  const codes = split(order.planContent, ',')
  return split(order.planContentDesc, ' ').map((label, index) => {
    const code = codes[index] || undefined
    return { label, code, name: code ?? label }
  })
}

/** Whether the nurse (line 1) or the trainer chooses among the items; otherwise all of them are done. */
export const choosesItems = (order: CareOrder, careOrderType: unknown) =>
  sameCode(sameCode(careOrderType, 1) ? order.nursingServiceChoose : order.trainingServiceChoose, 1)

/** The codes of the items that were done. */
export const doneItems = (order: Pick<CareOrder, 'actualContent'>) => split(order.actualContent, ',')

/** An order's customer, whichever list the row came from. */
export const customerOf = (row: CareOrderRow) => ({
  careCustId: row.custId || row.careCustId,
  careCustName: row.custName || row.careCustName || '',
  phone: row.custPhone || row.phone || '',
  address: row.custAddress || row.address || '',
  disabilityGradeName: row.disabilityGrade || row.disabilityGradeName || '',
})
