import { get, part, post } from '@/api/endpoint'

/** Choice of the evaluator who takes a task over. */
export const peopleSelect = {
  /** The role keys are one text, joined by commas. */
  getEvaluater: get.path(
    ({ roleKey, userName }: { roleKey: string; userName: string }) =>
      `/system/role/authUser/getUserByRoleKey/0/${part(roleKey)}/${part(userName)}`,
  ),
  submit: post<unknown, object>('/valuation/valuationWorkOrder/transferTask'),
}
