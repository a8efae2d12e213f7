import { isNurse } from './role'

/** The pages of a visit: the choice of its services, and its record by nurse and by trainer. */
export const VISIT_PAGES = {
  choice: '/pages/homeVisit/careDropIn/chooseService',
  nursing: '/pages/homeVisit/careDropIn/execute',
  training: '/pages/homeVisit/trainDropIn/executeInfo',
} as const

export const recordPage = (nurse = isNurse()) => VISIT_PAGES[nurse ? 'nursing' : 'training']
