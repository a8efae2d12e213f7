import { api } from '@/api'
import type { Step } from '@/flows/carryOut'
import { useSubmitNumber } from '@/flows/useSubmitNumber'
import { useTimeStep } from '@/flows/useTimeStep'
import type { Id } from '@/records/codes'
import { isBookedAt } from './isBookedAt'

/** An order that the customer placed online is known by more than its time. */
interface OnlineOrder extends Partial<Pick<Step, 'holds' | 'byAnyone'>> {
  receivingOrderId?: Id
}

/**
 * Books an adaptation at the customer's home, once; `done` is what the user reads then.
 *
 *   const bookAtHome = useHomeBooking('预约成功')
 *   if (await bookAtHome(customer, appointTime)) …
 */
export function useHomeBooking(done: string) {
  const number = useSubmitNumber()
  const book = useTimeStep()

  return async (
    customer: { custId: Id; custName: string },
    appointTime: string,
    { receivingOrderId, ...known }: OnlineOrder = {},
  ): Promise<boolean> => {
    const { custId } = customer
    const isBooked = await book({
      subject: custId,
      time: appointTime,
      done,
      send: () =>
        api.reservation.adaptReservation({
          custId,
          appointTime,
          isSyncAllo: false,
          receivingOrderId,
          operIdentification: number.value(custId),
        }),
      holds: (times) => isBookedAt(api.taskReservation.getSuccessInfo, customer, times),
      ...known,
    })
    if (isBooked) number.renew()
    return isBooked
  }
}
