import { sameCode, type Code, type Id } from '@/records/codes'

/** A marked day of the nurse calendar. */
export interface CalendarMark {
  /** "yyyy-MM-dd" */
  date: string
  id: Id
  /** 1 marks leave. */
  vacationStatus: Code
}

const isLeave = (mark: CalendarMark) => sameCode(mark.vacationStatus, 1)

export const LEAVE = '休'
export const markLabel = (mark: CalendarMark) => (isLeave(mark) ? LEAVE : '约')
