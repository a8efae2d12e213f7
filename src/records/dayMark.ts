import type { Id } from './codes'

/** A mark under a day: "休", "约" or another short text. */
export interface DayMark {
  /** "yyyy-MM-dd" */
  date: string
  info: string
  /** Under which the back end keeps it. */
  id?: Id
}
