import type { Code, Id } from '../codes'
import type { Grades } from './grades'

export interface ValuationProject {
  id: Id
  projectName: string
}

/** A person of an evaluation project, as its task list shows it. */
export interface ValuationCustomer extends Grades {
  /** The person's customer id. */
  id: Id
  projectId: Id
  /** Once somebody has claimed the person. */
  workOrderId?: Id
  name: string
  phone: string
  sex: string
  age: number
  documentNum?: string
}

export const sexName = (sex: Code) => (String(sex) === '0' ? '男' : '女')

export interface ValuationCounts {
  pendingCount: number
  inProgressCount: number
  completedCount: number
}

/** A new person of a project, in the order in which the service wants the fields. */
export interface NewValuationCustomer {
  projectId: Id | null
  isApp: true
  name: string
  phone: string
  sex: string
  address: string
  documentNum: string
  nation: string | null
  /** Who answers the questions. */
  providerName: string
  insuredType: string
  remark: string
  familyMember: string
  familyMemberPhone: string
  /** The information provider's relation to the person. */
  relation: string
  /** Zone ids: the region is the deepest one above the street. */
  street: string
  community: string
  zoneId: string
  projectType: '1'
}

/** What the evaluator fills in. */
export type PersonForm = Omit<NewValuationCustomer, 'projectId' | 'isApp' | 'projectType'>

export const LONGEST_ADDRESS = 50

/** Why a person cannot be added yet. */
export function personFault(form: PersonForm): string | undefined {
  if (!form.zoneId) return '请选择所属区域'
  if (!form.street) return '请选择街道/镇'
  if (!form.name) return '请输入姓名'
  if (!/^\d{11}$/.test(form.phone)) return '电话有误，请检查数据后提交'
  if (!form.sex) return '请选择性别'
  if (!/^\d{17}[\da-z]$/i.test(form.documentNum)) return '身份证号有误，请检查数据后提交'
  if (!form.address) return '请输入地址'
  if (form.address.length > LONGEST_ADDRESS) return `地址最多${LONGEST_ADDRESS}个字` // that of an ID card can be longer
}

/** Who is looked for in a project by what an ID card says. */
export interface CardCheck {
  projectId: Id
  sex: string
  documentNum: string
  name: string
  isApp: true
}

/** Answers to a `CardCheck` beside 200. */
export const TAKEN = 201
export const NOT_IN_PROJECT = 0
/** A region that does not fit the project, unless the user insists. */
export const UNUSUAL_REGION = 601
