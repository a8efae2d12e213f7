import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Execution of a training visit. */
export const execusInfo = {
  addSignOutPng: post<unknown, object>('/careorder/training/addSignOutPng'),
  custDetailByOrderId: post<unknown, { careOrderId: Id }>('/careorder/training/custDetailByOrderId'),
}
