import { labelOf, SEXES, type Code, type Id, type Labels } from '@/records/codes'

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

/** What names a customer in other records. */
export type CustomerHead = Pick<AssistiveCustomer, 'custId' | 'custName' | 'documentNum'>

export const INSURED_TYPES: Labels = { 1: '城乡居民', 2: '城镇职工' }

/** Purchase intentions: pickers offer A to F, 0 is not judged yet. */
export const INTENTIONS: Labels = { 0: 'N', 1: 'A', 2: 'B', 3: 'C', 4: 'D', 5: 'E', 6: 'F' }

/** `other` is what the screen shows for a code that is neither. */
export const sexOf = (customer: { sex?: Code | null }, other = '未知') => labelOf(SEXES, customer.sex, other)
