import { post, put } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** Booked configurations and their times. */
export const reservedConfigurationSheet = {
  getCardInfo: post<unknown, { custName: string; familyMemberPhone: string }>(
    '/assistive/allo/getAppointCusInfo',
  ),
  updateTime: put<unknown, { workOrderId: Id; appointTime: string; operIdentification: Id }>(
    '/assistive/allo/updateTime',
  ),
}
