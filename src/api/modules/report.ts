import { del, post } from '@/api/endpoint'

/** Care reports and special reports. */
export const report = {
  deletePhoto: del<unknown, { url: string }>('/careorder/nursing/delReportPhotoByUrl'),
  getUserInfo: post<unknown, object>('/careorder/nursing/custById'),
  submit: post<unknown, object>('/careorder/nursing/reporting'),
}
