/*
 * Creates, accepts, moves and removes visits by changing the caller's caseload in place. A booked
 * visit has status '10', and moving or deleting it is allowed only in that status. After a refused
 * audit the visit is instead replaced by a blank one under the same id. New times pass through
 * timeRefusal before anything is written, except in acceptVisit, which takes its time as given.
 */
import { fail, ok, type Area, type World } from '../../core.ts'
import { fileStore } from '../../files.ts'
import { timeRefusal } from '../timeRefusal.ts'
import { photoGroups, type Caseload } from '../caseload.ts'
import { lineOf } from '../person.ts'
import { isAbsent } from '../customerViews.ts'
import { projectHandlers } from './handlers.ts'
import type { Visit } from './records.ts'

interface Booking {
  careOrderType?: string
  appointTime?: string
}

/** Accepts an order that was offered, at its time or another; undefined when it is none of a project's. */
export function acceptVisit(work: Caseload, receivingOrderId: unknown, appointTime: string) {
  // Undefined tells the caller that the id belongs to no visit here, which differs from a refusal:
  // a visit that was found but is no longer on offer gives a fail answer.
  const visit = work.visits.find(({ careOrderId }) => careOrderId === receivingOrderId)
  if (!visit) return undefined
  if (visit.careOrderStatus !== '1') return fail('该预约已确认或已取消')
  // Leaving status '1' also makes a second acceptance fail at the check above.
  Object.assign(visit, { careOrderStatus: '10', appointTime })
  return ok()
}

/** Nothing of the refused visit remains: it is made once more. */
function begin(world: World, { careOrderId, careOrderType, careCustId }: Visit, appointTime: string): Visit {
  // The new visit keeps the old id, and photo groups derive from that id, so photos left in the
  // store would turn up in the repeated visit.
  Object.values(photoGroups({ careOrderId })).forEach(world.use(fileStore).removeGroup)
  // Built from named fields instead of a spread, so that sign times, signature, score and audit
  // status do not carry over.
  return { careOrderId, careOrderType, careCustId, appointTime, careOrderStatus: '10', items: [] }
}

/** Booking a project's visits, and moving and deleting the booked ones. */
export const projectBooking: Area = (world) => {
  const { onVisit, onClient } = projectHandlers(world)
  return {
    'POST /projectcareorder/order/addByApp': onClient<Booking>((client, body, work) => {
      const appointTime = String(body.appointTime)
      const refusal = timeRefusal(work, appointTime)
      if (refusal) return refusal
      if (isAbsent(client)) return fail('该客户处于特殊上报状态，不能预约')
      const { careCustId } = client.info
      // Customer and exact time together must be unique; the kind of service is not compared, so
      // nursing and training cannot share a time for one customer.
      if (work.visits.some((visit) => visit.careCustId === careCustId && visit.appointTime === appointTime))
        return fail('该客户在此时间已有预约')
      work.visits.push({
        careOrderId: work.newId(),
        careOrderType: lineOf(body.careOrderType),
        careCustId,
        appointTime,
        careOrderStatus: '10',
        items: [],
      })
      return ok()
    }),

    'POST /projectcareorder/order/rescheduleOrder': onVisit<Booking>((visit, { appointTime }, work) => {
      // Needs a refused audit and no follow-up order. The replacement has no audit status, so a
      // repeated request stops here.
      if (visit.auditStatus !== '2' || visit.childrenOrderId) return fail('该工单不能重新预约')
      const refusal = timeRefusal(work, appointTime)
      if (refusal) return refusal
      // The replacement takes the old visit's place in the array. References to the old object no
      // longer reach the caseload afterwards.
      work.visits[work.visits.indexOf(visit)] = begin(world, visit, appointTime!)
      return ok()
    }),

    'POST /projectcareorder/order/updateAppointTime': onVisit<Booking>((visit, { appointTime }, work) => {
      if (visit.careOrderStatus !== '10') return fail('该工单已签到，不能修改时间')
      const refusal = timeRefusal(work, appointTime)
      if (refusal) return refusal
      visit.appointTime = appointTime!
      return ok()
    }),

    'POST /projectcareorder/order/delete': onVisit((visit, _body, work) => {
      if (visit.careOrderStatus !== '10') return fail('该工单已签到，不能删除')
      // onVisit found this object in the same array, so indexOf cannot give -1, which would make
      // splice remove the last visit.
      work.visits.splice(work.visits.indexOf(visit), 1)
      return ok()
    }),
  }
}
