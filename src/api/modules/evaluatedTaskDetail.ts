import { unsettled } from './unsettled'

/** The evaluated tasks of one project. */
export const evaluatedTaskDetail = unsettled.evaluatedTaskDetail
