import { api } from '@/api'
import type { Code, Id } from '@/records/codes'
import { isReported, type AssistiveCustomerRow } from '@/records/leasing/customerRow'

/**
 * The `holds` of a report on a leasing customer: the back end has it once the customer's state tells so. None where that
 * was the state before the report, or nobody knows: it would count as filed without having arrived.
 */
export const holdsReport = (
  custId: Id,
  reportType: Code,
  before: Pick<AssistiveCustomerRow, 'reportType'> | undefined,
) =>
  before && !isReported(reportType, before)
    ? async () => {
        const { code, data } = await api.astCommon.getUserInfo({ custId })
        return code === 200 && data ? isReported(reportType, data) : undefined
      }
    : undefined
