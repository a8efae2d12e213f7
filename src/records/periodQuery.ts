import type { Code } from './codes'

/** The period of a statistics request. */
export interface PeriodQuery {
  /** 1 this week, 2 this month, 3 this year; empty for the range given. */
  dateType: Code
  startTime: string
  endTime: string
}
