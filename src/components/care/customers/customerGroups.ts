import type { CareCustomer } from '@/records/care/careCustomer'
import type { CardStatus, CustomerCards } from './customerCards'
import type { CustomerSource } from './useCustomerSearch'

/** A group of the staff's customers, as a page of its own lists it. */
export interface CustomerGroup extends CustomerSource {
  title: string
  cards: CustomerCards
  status: CardStatus
  /** Beside the name. */
  tag?(customer: CareCustomer): string
  /** Under the name. */
  time(customer: CareCustomer): string
}
