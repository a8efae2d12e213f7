import { post } from '@/api/endpoint'

/** Appointments and plans of nursing visits. */
export const careDropIn = {
  appointment: post<unknown, object>('/careorder/nursing/appointment'),
  check: post<unknown, object>('/careorder/nursing/checkAppointment'),
  checkSignedAndNotSignOut: post<unknown, object>('/careorder/nursing/checkSignedAndNotSignOut'),
  delOrder: post<unknown, object>('/careorder/order/delOrder'),
  getNoInfo: post<unknown, object>('/careorder/nursing/unAppointed'),
  getPlanList: post<unknown, object>('/careorder/nursing/listPlan'),
  getSuccessInfo: post<unknown, object>('/careorder/nursing/unExecuted'),
  getVicinity: post<unknown, object>('/careorder/nursing/nearbyUnAppointed'),
  selectCarePlanListByCust: post<unknown, object>('/careorder/nursing/selectCarePlanListByCust'),
  updateTime: post<unknown, object>('/careorder/nursing/updateTime'),
}
