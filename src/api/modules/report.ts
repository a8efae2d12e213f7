import { del, post } from '@/api/endpoint'
import type { CareCustomer, SpecialReport } from '@/records/care/careCustomer'
import type { Id } from '@/records/codes'

/** Care reports and special reports. */
export const report = {
  /** The special-report pages of every line delete here. */
  deletePhoto: del<unknown, { url: string }>('/careorder/nursing/delReportPhotoByUrl'),
  getUserInfo: post<CareCustomer, { careCustId: Id }>('/careorder/nursing/custById'),
  submit: post<unknown, SpecialReport>('/careorder/nursing/reporting'),
}
