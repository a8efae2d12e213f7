import { post } from '@/api/endpoint'
import type { VisitRow } from '@/records/care/careService'
import type { Appointment } from './careDropIn'
import type { DoorPlatePhoto, PositionCheck } from './execute'

/** The sign-out of a training visit carries its record. */
export interface TrainingCheck extends PositionCheck {
  appointTime?: string
  evaluateScore?: number
  /** The spoken evaluation as a data URL, or the address of the stored one. */
  voice?: string
  actualContent?: string
  actualContentDesc?: string
}

interface VisitFilter {
  careCustName: string
  phone: string
}

/** Long-term-care training visits. */
export const trainDropIn = {
  addSignInPng: post<number | null, DoorPlatePhoto>('/careorder/training/addSignInPng'),
  appointmentTrain: post<unknown, Appointment>('/careorder/training/appointmentTrain'),
  checkPosition: post<number | null, TrainingCheck>('/careorder/training/checkPosition'),
  unAppointedTrain: post<VisitRow[], VisitFilter>('/careorder/training/unAppointedTrain'),
  unExecutedTrain: post<VisitRow[], VisitFilter>('/careorder/training/unExecutedTrain'),
}
