import { listTells } from '@/flows/listTells'
import type { IsSent } from '@/flows/steps/subject'
import { sameCode } from '@/records/codes'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'
import type { ApiResult } from '@/utils/request'

/** Booked visits of a kind. */
export type BookedVisits = (filter: {
  custName: string
  familyMemberPhone: string
}) => Promise<ApiResult<ServiceWorkOrder[]>>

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

/** Whether a customer has a visit of the kind that is still to come, whoever has booked it. */
export const isAwaited = (list: BookedVisits, { custId, custName }: Customer) =>
  listTells(list({ custName, familyMemberPhone: '' }), (orders) =>
    orders.some((order) => sameCode(order.custId, custId) && sameCode(order.workOrderStatus, 1)),
  )
