import type { Id } from '../codes'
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
  documentNum: string
}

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
/** A claim that came too late. */
export const CLAIMED_BEFORE = 501
