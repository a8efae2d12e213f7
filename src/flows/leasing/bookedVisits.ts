import { api } from '@/api'
import { listTells } from '@/flows/listTells'
import type { IsSent } from '@/flows/steps/subject'
import { sameCode, type Code, type Id } from '@/records/codes'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'

/** Whom a visit is for, and its kind: 1 adaptation, 2 configuration, 3 recycling. One that is moved has an order. */
type Visit = Pick<ServiceWorkOrder, 'custId' | 'custName'> & { workOrderType?: Code; workOrderId?: Id | null }

function loadBooked({ custName, workOrderType }: Visit) {
  const filter = { custName, familyMemberPhone: '' }
  if (sameCode(workOrderType, 1)) return api.taskReservation.getSuccessInfo(filter)
  if (sameCode(workOrderType, 2)) return api.reservedConfigurationSheet.getCardInfo(filter)
  return api.recovery.getUnExecutionInfo()
}

/**
 * Whether one of the customer's booked visits of the same kind is like that; undefined where the list does not tell whose
 * visits they are.
 */
const isBooked = (visit: Visit, isLike: (booked: ServiceWorkOrder) => boolean) =>
  listTells(loadBooked(visit), (orders) => {
    const own = orders.filter(
      ({ workOrderId, custId }) => sameCode(workOrderId, visit.workOrderId) || sameCode(custId, visit.custId),
    )
    if (own.some(isLike)) return true
    return own.length || orders.every(({ custId }) => custId) ? false : undefined
  })

/** Whether a visit is booked for the time that was sent. For the `holds` of booking a visit and of moving one. */
export const isBookedAt = (visit: Visit, isSent: IsSent) =>
  isBooked(visit, ({ appointTime }) => isSent({ appointTime }))

/**
 * Whether a customer has given a visit up: `isOff` tells that nobody waits for it any more, which can also mean that a
 * colleague has booked it. For the `holds` of giving up.
 */
export async function hasGivenUp(isOff: boolean | undefined, visit: Visit): Promise<boolean | undefined> {
  if (!isOff) return isOff
  const isTaken = await isBooked(visit, ({ workOrderStatus }) => sameCode(workOrderStatus, 1))
  return isTaken === undefined ? undefined : !isTaken
}
