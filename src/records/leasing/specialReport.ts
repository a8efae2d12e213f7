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

/** Answers of the check before a report: refused, or open orders would be deleted. */
export const REPORT_REFUSED = 500001001
export const REPORT_DELETES_ORDERS = 500001002
