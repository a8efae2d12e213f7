import { listTells } from '@/flows/listTells'
import type { IsSent } from '@/flows/steps/subject'
import { sameCode } from '@/records/codes'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'
import type { ApiResult } from '@/utils/request'

/**
 * Whether a customer has a visit at the time that was sent. For the `holds` of booking a visit and of moving one; `list`
 * are the booked visits of its kind.
 *
 *   holds: (isSent) => isBookedAt(api.taskReservation.getSuccessInfo, customer, isSent)
 */
export const isBookedAt = (
  list: (filter: { custName: string; familyMemberPhone: string }) => Promise<ApiResult<ServiceWorkOrder[]>>,
  { custId, custName }: Pick<ServiceWorkOrder, 'custId' | 'custName'>,
  isSent: IsSent,
) =>
  listTells(list({ custName, familyMemberPhone: '' }), (orders) =>
    orders.some((order) => sameCode(order.custId, custId) && isSent({ appointTime: order.appointTime })),
  )
