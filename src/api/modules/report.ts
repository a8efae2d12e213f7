import { del, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Care reports and special reports. */
export const report = {
  /** The special-report pages of every line delete here. */
  deletePhoto: del<unknown, { url: string }>('/careorder/nursing/delReportPhotoByUrl'),
  getUserInfo: post<unknown, { careCustId: Id }>('/careorder/nursing/custById'),
  submit: post<unknown, object>('/careorder/nursing/reporting'),
}
