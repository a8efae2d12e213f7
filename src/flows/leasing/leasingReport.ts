import { api } from '@/api'
import type { Subject } from '@/flows/steps/subject'
import type { Id } from '@/records/codes'
import { isReported } from '@/records/leasing/customerRow'
import { REPORT_TYPES } from '@/records/reportTypes'

/**
 * A report on a leasing customer, or the cancellation of one: the back end has it once the customer's state has come to
 * tell so.
 */
export const leasingReport = (custId: Id, cancels = false): Subject & { about: string } => ({
  about: `leasingReport/${custId}${cancels ? '/cancellation' : ''}`,
  async holds(isSent) {
    const { code, data } = await api.astCommon.getUserInfo({ custId })
    if (code !== 200 || !data) return undefined
    const sent = Object.keys(REPORT_TYPES).find((reportType) => isSent({ reportType }))
    return Boolean(sent && isReported(sent, data))
  },
})
