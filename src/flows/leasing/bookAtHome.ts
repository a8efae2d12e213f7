import { api } from '@/api'
import { takeStep, type Step } from '@/flows/steps/takeStep'
import type { Id } from '@/records/codes'
import { isBookedAt } from './bookedVisits'

/** An order that the customer placed online is known by more than its time. */
interface OnlineOrder extends Partial<Pick<Step, 'holds'>> {
  receivingOrderId?: Id
}

/** Books an adaptation at the customer's home; true once it is booked, and the user has read `text`. */
export async function bookAtHome(
  customer: { custId: Id; custName: string },
  appointTime: string,
  { text, receivingOrderId, ...known }: OnlineOrder & { text: string },
): Promise<boolean> {
  const { custId } = customer
  const outcome = await takeStep({
    about: receivingOrderId ? `onlineOrder/${receivingOrderId}` : `visit/1/${custId}`,
    form: { appointTime },
    guard: true,
    send: (operIdentification) =>
      api.reservation.adaptReservation({
        custId,
        appointTime,
        isSyncAllo: false,
        receivingOrderId,
        operIdentification,
      }),
    holds: (isSent) => isBookedAt({ ...customer, workOrderType: 1 }, isSent),
    text,
    ...known,
  })
  return outcome === 'done'
}
