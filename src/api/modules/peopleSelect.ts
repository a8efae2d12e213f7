import { get, part, post, type Guarded } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { StaffUser } from '@/records/staffUser'

interface Transfer {
  projectId?: Id | null
  executeTime?: string | null
  groupId?: Id | null
  templateId?: Id | null
  workOrderId?: Id | null
  serviceCommunityId?: Id | null
  /** The colleague. */
  transferValuerId: Id
}

/** Choice of the evaluator who takes a task over. */
export const peopleSelect = {
  /** The role keys are one text, joined by commas. */
  getEvaluater: get.path<StaffUser[], [{ roleKey: string; userName: string }]>(
    ({ roleKey, userName }) => `/system/role/authUser/getUserByRoleKey/0/${part(roleKey)}/${part(userName)}`,
  ),
  submit: post<unknown, Guarded<Transfer>>('/valuation/valuationWorkOrder/transferTask'),
}
