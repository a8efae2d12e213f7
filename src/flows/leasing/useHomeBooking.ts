import { api } from '@/api'
import { carryOut, type Step } from '@/flows/carryOut'
import { tellSent } from '@/flows/sentForm'
import { useSubmitNumber } from '@/flows/useSubmitNumber'
import type { Id } from '@/records/codes'
import { isBookedAt } from './isBookedAt'

/** An order that the customer placed online is known by more than its time. */
interface OnlineOrder extends Partial<Pick<Step, 'holds' | 'byAnyone'>> {
  receivingOrderId?: Id
}

/**
 * Books an adaptation at the customer's home, once; `done` is what the user reads then. After an answer that never came
 * the user may choose another time, while the visit stands at the one that was sent: the notice says so.
 *
 *   const bookAtHome = useHomeBooking('预约成功')
 *   if (await bookAtHome(customer, appointTime)) …
 */
export function useHomeBooking(done: string) {
  const number = useSubmitNumber()
  /** What has been sent since the last success. */
  let tried: { custId: Id; appointTime: string }[] = []

  return async (
    customer: { custId: Id; custName: string },
    appointTime: string,
    { receivingOrderId, ...known }: OnlineOrder = {},
  ): Promise<boolean> => {
    const { custId } = customer
    const visit = { custId, appointTime }
    const times = () => tried.filter((one) => one.custId === custId).map((one) => one.appointTime)
    const outcome = await carryOut({
      send() {
        tried.push(visit)
        const operIdentification = number.value(custId)
        return api.reservation.adaptReservation({
          ...visit,
          isSyncAllo: false,
          receivingOrderId,
          operIdentification,
        })
      },
      holds: () => isBookedAt(api.taskReservation.getSuccessInfo, customer, times()),
      ...known,
    })
    if (outcome !== 'done') return false
    void tellSent(tried.at(-1), visit, done)
    number.renew()
    tried = []
    return true
  }
}
