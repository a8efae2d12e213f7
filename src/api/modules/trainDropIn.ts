import { post } from '@/api/endpoint'

/** Long-term-care training visits. */
export const trainDropIn = {
  addSignInPng: post<unknown, object>('/careorder/training/addSignInPng'),
  appointmentTrain: post<unknown, object>('/careorder/training/appointmentTrain'),
  checkPosition: post<unknown, object>('/careorder/training/checkPosition'),
  unAppointedTrain: post<unknown, object>('/careorder/training/unAppointedTrain'),
  unExecutedTrain: post<unknown, object>('/careorder/training/unExecutedTrain'),
}
