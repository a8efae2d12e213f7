/*
 * Binds the endpoints of nursing visits to typed requests. Visits without an appointment come from
 * `getNoInfo`, by name and phone, or from `getVicinity`, by position; `getPlanList` and
 * `selectCarePlanListByCust` give the customer's plans. The choice goes into an `Appointment` body
 * for `appointment`. An order that already exists is changed by `updateTime` or removed by
 * `delOrder`, both by its `careOrderId`.
 */
import { post, type Guarded } from '@/api/endpoint'
import type { CarePlan } from '@/records/care/carePlan'
import type { MonthHours, VisitRow } from '@/records/care/careService'
import type { Code, Id } from '@/records/codes'

/** A booking by the nurse, or the acceptance of an order that the back end offers. */
export interface Appointment {
  careCustId: Id
  appointTime: string
  carePlanId?: Id
  /** When an order is booked anew. */
  careOrderId?: Id
  operIdentification?: Id
  /**
   * The type admits only `true`, so a booking that accepts no offered order leaves the field out
   * instead of sending false.
   */
  isReceivingOrder?: true
  receivingOrderId?: Id
  performerUserId?: Id
  performerUserName?: string
}

/** Appointments and plans of nursing visits. */
export const careDropIn = {
  appointment: post<unknown, Appointment>('/careorder/nursing/appointment'),
  check: post<boolean, { careCustId: Id }>('/careorder/nursing/checkAppointment'),
  checkSignedAndNotSignOut: post<MonthHours & { data: VisitRow | null }>(
    '/careorder/nursing/checkSignedAndNotSignOut',
  ),
  delOrder: post<unknown, { careOrderId: Id }>('/careorder/order/delOrder'),
  getNoInfo: post<VisitRow[], { careCustName: string; familyMemberPhone: string }>(
    '/careorder/nursing/unAppointed',
  ),
  getPlanList: post<CarePlan[], { careCustId: Id }>('/careorder/nursing/listPlan'),
  getSuccessInfo: post<MonthHours & { data: VisitRow[] }>('/careorder/nursing/unExecuted'),
  getVicinity: post<VisitRow[], { lnglat: string }>('/careorder/nursing/nearbyUnAppointed'),
  selectCarePlanListByCust: post<CarePlan[], { careCustId: Id; dateType: Code; planType: Code }>(
    '/careorder/nursing/selectCarePlanListByCust',
  ),
  updateTime: post<
    unknown,
    Guarded<{
      careOrderId: Id
      careCustId?: Id
      /**
       * May be null as well as absent, unlike the plan id of an `Appointment`.
       */
      carePlanId?: Id | null
      zoneId?: Id
      appointTime: string
    }>
  >('/careorder/nursing/updateTime'),
}
