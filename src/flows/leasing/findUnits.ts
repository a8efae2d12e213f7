import { api } from '@/api'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'

/**
 * The units with these unique codes, as they stand now; undefined when the back end does not tell the state of each. For
 * `holds`: the codes are the step's `clue`, with spaces between them.
 */
export async function findUnits(codes = ''): Promise<LeaseDevice[] | undefined> {
  const answers = await Promise.all(
    codes
      .split(' ')
      .filter(Boolean)
      .map((code) => api.warehousing.addLease(code)),
  )
  const units = answers.flatMap(({ code, data }) => (code === 200 && data) || [])
  const isTold = units.length === answers.length && units.every(({ operateStatus }) => operateStatus)
  return units.length && isTold ? units : undefined
}
