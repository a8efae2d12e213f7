import { listTells } from '@/flows/listTells'
import { sameCode } from '@/records/codes'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'
import type { ApiResult } from '@/utils/request'

/**
 * Whether a customer has a visit at that time, or at one of several. For the `holds` of booking a visit and of moving
 * one; `list` are the booked visits of its kind.
 *
 *   holds: () => isBookedAt(api.taskReservation.getSuccessInfo, customer, appointTime)
 */
export const isBookedAt = (
  list: (filter: { custName: string; familyMemberPhone: string }) => Promise<ApiResult<ServiceWorkOrder[]>>,
  { custId, custName }: Pick<ServiceWorkOrder, 'custId' | 'custName'>,
  appointTime: string | string[],
) =>
  listTells(list({ custName, familyMemberPhone: '' }), (orders) =>
    orders.some(
      (order) => sameCode(order.custId, custId) && [appointTime].flat().includes(order.appointTime),
    ),
  )
