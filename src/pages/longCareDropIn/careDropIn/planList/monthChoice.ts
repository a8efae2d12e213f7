import type { Query } from '@/platform/query'
import { parseDate } from '@/utils/date'

export const THIS_MONTH = '1'
export const NEXT_MONTH = '2'

const monthOf = (date: Date | undefined) => date && date.getFullYear() * 12 + date.getMonth()

/**
 * The month whose plans show first. Coming from a day's work it is settled: an order takes a plan of this month, a new
 * visit one of the month of the chosen day.
 */
export function monthChoice({ homeJoin, carePlanId }: Query, chosenDay: string, today = new Date()) {
  const fits = !homeJoin || !!carePlanId || monthOf(parseDate(chosenDay)) === monthOf(today)
  return { month: fits ? THIS_MONTH : NEXT_MONTH, locked: !!homeJoin }
}
