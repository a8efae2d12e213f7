import { unsettled } from './unsettled'

/** Customers without a finished plan this month, by region. */
export const noPlanForMonth = unsettled.noPlanForMonth
