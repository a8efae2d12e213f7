import type { Id } from '@/records/codes'

/** The customer counters of the nurse's home. */
export interface NurseHomeCounts {
  allCustomerCount: number
  newCustomerCount: number
  abnormalCustomerCount: number
  noAppointmentCustomerCount: number
  notFoundCustomerCount: number
  unEnjoyCustomerCount: number
  enjoyWithPlanConsistentCount: number
  /** The nurse's zone. */
  zoneId: Id
}

/** What is left of the month's plans. */
export interface MonthPlanProgress {
  unFinishedPeopleNum: number
  unFinishedPlanNum: number
  /** Hours. */
  unFinishedPlanTime: number
  completeRate: string
}

/** The order counters. */
export interface CareOrderCounts {
  toBeConfirmedCount: number
  unExecutedCount: number
  auditRefuseCount: number
  unAuditCount: number
  thisMonthFinishedCount: number
}

/** An unread notice, and the page that it leads to. */
export interface SysMessage {
  messageId: Id
  content: string
  penetrateUrl: string
}

/** A service that earned points. */
export interface PointEntry {
  custId: Id
  careCustName: string
  signInTime: string
  signOutTime: string
  point: number
}

export interface MyPoints {
  pointByTime: number
  myPointDetailVoList?: {
    typeDesc: string
    custName: string
    signInTime: string
    signOutTime: string
    pointGetTime: string
    points: number
  }[]
}
