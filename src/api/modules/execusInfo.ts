import { post } from '@/api/endpoint'
import type { CareOrder } from '@/records/care/careOrder'
import type { Id } from '@/records/codes'
import type { DoorPlatePhoto } from './execute'

/** The photo sign-out of a training visit carries its record. */
export interface TrainingPhoto extends DoorPlatePhoto {
  careCustId: Id
  careOrderId: Id
  voice: string
  actualContent: string
  actualContentDesc: string
}

/** Execution of a training visit. */
export const execusInfo = {
  addSignOutPng: post<unknown, TrainingPhoto>('/careorder/training/addSignOutPng'),
  custDetailByOrderId: post<CareOrder, { careOrderId: Id }>('/careorder/training/custDetailByOrderId'),
}
