import { post } from '@/api/endpoint'
import type { Appointment } from './careDropIn'
import type { DoorPlatePhoto } from './execute'

/** Long-term-care training visits. */
export const trainDropIn = {
  addSignInPng: post<unknown, DoorPlatePhoto>('/careorder/training/addSignInPng'),
  appointmentTrain: post<unknown, Appointment>('/careorder/training/appointmentTrain'),
  checkPosition: post<unknown, object>('/careorder/training/checkPosition'),
  unAppointedTrain: post<unknown, { careCustName: string; phone: string }>(
    '/careorder/training/unAppointedTrain',
  ),
  unExecutedTrain: post<unknown, { careCustName: string; phone: string }>(
    '/careorder/training/unExecutedTrain',
  ),
}
