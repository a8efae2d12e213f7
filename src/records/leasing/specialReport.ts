import type { Code, Id } from '@/records/codes'

/** An event that interrupts a leasing customer's service, or its cancellation. */
export interface SpecialReport {
  custId: Id
  /** 0 when the page was opened without one. */
  reportType: Code
  /** When it happened. */
  reportTime: string
  remark: string
  /** The stored photos' addresses. */
  urls: string[]
}

/** The check before a report answers so when open orders would be deleted. */
export const REPORT_DELETES_ORDERS = 500001002
