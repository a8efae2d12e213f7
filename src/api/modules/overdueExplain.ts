import { del, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Explanation of an overdue customer. */
export const overdueExplain = {
  getData: post<unknown, { custId: Id; workOrderType: Code }>('/assistive/adapt/getOverdueExplain'),
  overdueAdd: post<
    unknown,
    { workOrderType: Code; custId: Id; aptamerId: Id; overdueMsg: string; urls: string[]; overdueId: Id }
  >('/assistive/adapt/overdueAdd'),
  reomvePhoto: del<unknown, { url: string }>('/assistive/adapt/delReportPhotoByUrl'),
}
