import type { Benefit } from '../../../src/records/care/projectCustomer.ts'
import type { ProjectCareOrderItem, ProjectStatus } from '../../../src/records/care/projectOrder.ts'
import type { VitalSigns } from '../../../src/records/care/vitalSigns.ts'
import type { Line, Person } from '../person.ts'

export interface Project {
  projectId: string
  projectCareName: string
  /** 1 grants an amount, 2 visits, 3 hours */
  servedType: '1' | '2' | '3'
}

/** A customer of a care project. */
export interface Client extends Person {
  project: Project
  benefit: Benefit
  medicalProportion: number
  /** Assigned to the staff lately. */
  isNew: boolean
  /** The services chosen for the customer, by their ids. */
  services: Record<Line, string[]>
}

/** An order of a care project. */
export interface Visit extends Partial<VitalSigns> {
  careOrderId: string
  careOrderType: Line
  careCustId: string
  appointTime: string
  careOrderStatus: ProjectStatus
  items: ProjectCareOrderItem[]
  signInTime?: string
  signOutTime?: string
  signInAddr?: string
  signOutAddr?: string
  auditStatus?: '0' | '1' | '2'
  auditRefuseReason?: string
  /** The order that books this one anew. */
  childrenOrderId?: string
  cancelTime?: string
  performerMark?: string
  evaluateScore?: number
  evaluateFile?: string
  sign?: string
  representationsReason?: string
}
