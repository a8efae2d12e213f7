import { del, part, post } from '@/api/endpoint'

interface Feedback {
  /** 1 a fault of the application, 2 a question of the business, 3 something else. */
  problemType: string
  problemDesc: string
  /** The contact's name. */
  concats: string
  phone: string
  urls: string[]
}

/** Feedback to the provider. */
export const suggestion = {
  addFeedback: post<unknown, Feedback>('/assistive/center/addFeedback'),
  deletePhotoByUrl: del.path((url) => `/assistive/center/deletePhotoByUrl?url=${part(url)}`),
}
