import type { CareCustomer } from '@/records/care/careCustomer'
import { sameCode, type Labels } from '@/records/codes'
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
  /** The list comes whole: nothing is said at its end. */
  whole?: true
}

/** The special report in force. */
export const REPORT_STATES: Labels = {
  3: '住院',
  4: '外出',
  5: '逝世',
  6: '放弃',
  7: '变更机构',
  8: '入住非协议机构',
  10: '暂停服务',
}

export const pushed = ({ medicalPushTime }: CareCustomer) => `推送时间：${medicalPushTime ?? ''}`

export const lastSeen = (customer: CareCustomer) =>
  sameCode(customer.isNewCustomer, 1) ? pushed(customer) : `最近上门：${customer.lastTime ?? ''}`

/** A booked customer shows the booking, also when new. */
export const nextOrLastSeen = (customer: CareCustomer) =>
  sameCode(customer.customerStatus, 2) ? `预约时间：${customer.appointTime ?? ''}` : lastSeen(customer)
