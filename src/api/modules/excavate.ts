import { unsettled } from './unsettled'

/** Customers still to be won, with what is left of their device allowance. */
export const excavate = unsettled.excavate
