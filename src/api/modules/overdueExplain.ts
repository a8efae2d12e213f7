import { del, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

interface Explanation {
  custId: Id
  workOrderType: Code
  aptamerId?: Id
  /** What was said before is changed. */
  overdueId?: Id
  overdueMsg: string
  urls: string[]
}

/** Explanation of an overdue customer. */
export const overdueExplain = {
  getData: post<Partial<Explanation>, { custId: Id; workOrderType: Code }>(
    '/assistive/adapt/getOverdueExplain',
  ),
  overdueAdd: post<unknown, Explanation>('/assistive/adapt/overdueAdd'),
  reomvePhoto: del<unknown, { url: string }>('/assistive/adapt/delReportPhotoByUrl'),
}
