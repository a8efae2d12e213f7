import { accepted } from '@/flows/accepted'
import { sameCode } from '@/records/codes'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'
import type { ApiResult } from '@/utils/request'

/**
 * The `holds` of booking a visit and of moving one: whether the customer has it at that time. `list` are the booked visits
 * of its kind.
 *
 *   holds: isBookedAt(api.taskReservation.getSuccessInfo, customer, appointTime)
 */
export const isBookedAt =
  (
    list: (filter: { custName: string; familyMemberPhone: string }) => Promise<ApiResult<ServiceWorkOrder[]>>,
    { custId, custName }: Pick<ServiceWorkOrder, 'custId' | 'custName'>,
    appointTime: string,
  ) =>
  async () => {
    const answer = await accepted(() => list({ custName, familyMemberPhone: '' }))
    return answer?.data?.some((order) => sameCode(order.custId, custId) && order.appointTime === appointTime)
  }
