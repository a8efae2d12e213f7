import { api } from '@/api'
import { listTells } from '@/flows/listTells'
import type { IsSent } from '@/flows/steps/subject'
import { sameCode, type Code } from '@/records/codes'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'
import type { ApiResult } from '@/utils/request'

/** Booked visits of a kind. */
export type BookedVisits = (filter: {
  custName: string
  familyMemberPhone: string
}) => Promise<ApiResult<ServiceWorkOrder[]>>

/** Those of the kind that a customer waits for: 1 adaptation, 2 configuration. */
export const bookedLike = ({ workOrderType }: { workOrderType?: Code }): BookedVisits =>
  sameCode(workOrderType, 1) ? api.taskReservation.getSuccessInfo : api.reservedConfigurationSheet.getCardInfo

type Customer = Pick<ServiceWorkOrder, 'custId' | 'custName'>

/**
 * Whether a customer has a visit at the time that was sent. For the `holds` of booking a visit and of moving one; `list`
 * are the booked visits of its kind.
 *
 *   holds: (isSent) => isBookedAt(api.taskReservation.getSuccessInfo, customer, isSent)
 */
export const isBookedAt = (list: BookedVisits, { custId, custName }: Customer, isSent: IsSent) =>
  listTells(list({ custName, familyMemberPhone: '' }), (orders) =>
    orders.some((order) => sameCode(order.custId, custId) && isSent({ appointTime: order.appointTime })),
  )

/**
 * Whether a customer has given a visit up: `isOff` tells that nobody waits for it any more, which can also mean that a
 * colleague has booked it. For the `holds` of giving up.
 */
export async function hasGivenUp(
  isOff: boolean | undefined,
  list: BookedVisits,
  { custId, custName }: Customer,
): Promise<boolean | undefined> {
  if (!isOff) return isOff
  return listTells(
    list({ custName, familyMemberPhone: '' }),
    (orders) => !orders.some((order) => sameCode(order.custId, custId) && sameCode(order.workOrderStatus, 1)),
  )
}
