import { del, part, post } from '@/api/endpoint'

/** Feedback to the provider. */
export const suggestion = {
  addFeedback: post<unknown, object>('/assistive/center/addFeedback'),
  deletePhotoByUrl: del.path((url) => `/assistive/center/deletePhotoByUrl?url=${part(url)}`),
}
