import { listTells } from '@/flows/listTells'
import type { IsSent } from '@/flows/steps/subject'
import type { CareOrderRow } from '@/records/care/careOrder'
import { sameCode, type Id } from '@/records/codes'
import type { CareLine } from './careLine'

/** An offer need not have both of its numbers. */
const isSame = (one?: Id, other?: Id) => !!one && sameCode(one, other)

/** Whether a visit that its customer has booked is accepted, at the time sent. For `holds`, after an answer that never came. */
export async function isAccepted(line: CareLine, offer: CareOrderRow, isSent: IsSent) {
  // before that it can stand among the booked visits too
  const isOpen = await listTells(line.ordersOf(offer, 'offered'), (rows) =>
    rows.some(
      ({ receivingOrderId, careOrderId }) =>
        isSame(receivingOrderId, offer.receivingOrderId) || isSame(careOrderId, offer.careOrderId),
    ),
  )
  if (isOpen !== false) return isOpen ? false : undefined
  return listTells(line.ordersOf(offer, 'booked'), (rows) =>
    // the visit that comes of an offer can have another id
    rows.some(
      ({ careCustId, appointTime }) => sameCode(careCustId, offer.careCustId) && isSent({ appointTime }),
    ),
  )
}
