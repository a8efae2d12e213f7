/*
 * Flattens the chosen cards into lines of one shape, with `astType` 1 for purchases and 2 for
 * leases. A lease counts as one unit and takes its two dates from `datetimerange`, undefined when
 * that is empty. `order` is spread last, so its fields win.
 */
import type { Code, Id } from '@/records/codes'
import { chosenSpec, type ListedCard } from '@/records/leasing/productCard'

interface OrderFields {
  workOrderId?: Id
  custId: Id
  serviceType: Code
}

/** The lines of a configuration order: purchases first, then leases. */
export const orderLines = (buy: ListedCard[], lease: ListedCard[], order: OrderFields) => [
  ...buy.map((card) => ({
    astProductId: chosenSpec(card)?.id,
    number: card.number,
    astType: 1,
    astId: card.astId,
    startDate: '',
    endDate: '',
    num: card.number,
    astSubId: '',
    ...order,
  })),
  ...lease.map(({ datetimerange = [], ...card }) => ({
    astProductId: chosenSpec(card)?.id,
    number: 1,
    astType: 2,
    astSubId: card.astSubId ?? '',
    datetimerange,
    astId: card.astId,
    startDate: datetimerange[0],
    endDate: datetimerange[1],
    num: 1,
    ...order,
  })),
]
