import { unsettled } from './unsettled'

/** Points and staff of one store. */
export const storeDetail = unsettled.storeDetail
