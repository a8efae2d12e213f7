import type { Code } from '@/records/codes'
import { formatDate, monthEnd } from '@/utils/date'

/** The month of finished orders, as the lists are asked for it; empty until the driver has chosen something. */
export interface Month {
  year: Code
  /** From 0. */
  monthType: Code
}

export const FIRST_YEAR = 2024

export const thisMonth = (now = new Date()): Month => ({ year: now.getFullYear(), monthType: now.getMonth() })

/** Materials are asked for by the first and the last moment of the month. */
export function monthRange({ year, monthType }: Month) {
  if (year === '' || monthType === '') return undefined
  const first = new Date(Number(year), Number(monthType))
  return {
    startTime: formatDate(first, 'yyyy-MM-dd 00:00:00'),
    endTime: formatDate(monthEnd(first), 'yyyy-MM-dd 23:59:59'),
  }
}
