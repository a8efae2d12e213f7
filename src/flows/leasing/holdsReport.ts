import { api } from '@/api'
import type { Code, Id } from '@/records/codes'
import { isReported } from '@/records/leasing/customerRow'

/** For the `holds` of `carryOut`: whether the back end has a report on a leasing customer, as the customer's state tells. */
export async function holdsReport(custId: Id, reportType: Code): Promise<boolean | undefined> {
  const { code, data } = await api.astCommon.getUserInfo({ custId })
  return code === 200 && data ? isReported(reportType, data) : undefined
}
