import { post } from '@/api/endpoint'

/** Execution of a training visit. */
export const execusInfo = {
  addSignOutPng: post<unknown, object>('/careorder/training/addSignOutPng'),
  custDetailByOrderId: post<unknown, object>('/careorder/training/custDetailByOrderId'),
}
