import type { Code, Id, Labels } from '@/records/codes'

/** A customer of the leasing line. */
export interface AssistiveCustomer {
  custId: Id
  custName: string
  sex: Code
  age: number
  phone: string
  /** The agent who acts for the customer. */
  familyMember: string
  familyMemberPhone: string
  familyDocumentNum: string
  documentNum: string
  archiveNumber: string
  address: string
  /** Devices and advice are offered by zone. */
  zoneId: Id
  disabilityGradeName: string
  disabilityGrade: Code
  insuredType: Code
  /** The device allowance, and what is left of it, in yuan. */
  astEnjoyAmount: number
  surplusAmount: number
  remark: string
  avatar: string
  /** The adapter in charge. */
  aptamerUserId: Id
  /** File group of the medical-insurance photos. */
  medicalInsurancePicture: Id
}

/** A device named in a customer list. */
export interface NamedDevice {
  astId: Id
  astName: string
}

/** A row of the customer lists. */
export interface AssistiveCustomerRow extends AssistiveCustomer {
  intention?: Code
  reportType?: Code
  /** 0 while an adaptation is due, 1 while a configuration is due. */
  hasAdaptOrder?: Code
  workOrderId?: Id
  adaptOrderId?: Id
  configOrderId?: Id
  alloWorkOrderId?: Id
  medicalPushTime?: string
  /** Below zero: overdue by so many days. */
  remainingDays?: number
  /** The last delivery, and the days since then. */
  lastTime?: string
  lastDeliveryTime?: number
  /** The end of the lease, and the days until then. */
  endTime?: string
  expirationTime?: number
  signOutTime?: string
  endDate?: string
  recommendList?: NamedDevice[]
  recommend?: NamedDevice[]
  astInfo?: NamedDevice[]
  lastMonthConfiguredAssistiveList?: (NamedDevice & { model: string; spec: string; num: number })[]
}

export const INSURED_TYPES: Labels = { 1: '城乡居民', 2: '城镇职工' }

export const INTENTIONS: Labels = { 0: 'N', 1: 'A', 2: 'B', 3: 'C', 4: 'D', 5: 'E', 6: 'F' }

export const DUE_ORDERS: Labels = { 0: '待适配', 1: '待配置' }

/** Special reports in force; the other report types leave no mark on a customer. */
export const REPORTS_IN_FORCE: Labels = {
  3: '住院中',
  4: '外出中',
  5: '已逝世',
  8: '入住非协议机构',
  10: '暂停服务',
  11: '复评取消长护险',
}
