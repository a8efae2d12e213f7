import type { CareLine } from '@/flows/care/careLine'
import type { Page } from '@/platform/pages'
import { isAbsent, type CareCustomer } from '@/records/care/careCustomer'
import { sameCode } from '@/records/codes'

/** What a list's cards offer: 1 return visits too, 2 what the customer's state asks for, 4 nothing. */
export type CardStatus = 1 | 2 | 4

const LABELS = {
  revisit: '回访',
  report: '特殊上报',
  cancelReport: '取消特殊上报',
  book: '预约登记',
  operate: '操作',
  execute: '执行',
}
export type CustomerAction = keyof typeof LABELS

export interface CardButton {
  action: CustomerAction
  label: string
  /** Shown, but not to be had now. */
  disabled?: boolean
  /** The next thing to do. */
  main?: boolean
}

/** What a customer is to receive; with a heading the facts are figures side by side. */
export interface CardPlan {
  heading?: string
  facts: { label: string; text: string }[]
}

/** What the customers' cards of a line of care show and lead to. */
export interface CustomerCards {
  line: CareLine
  plan(customer: CareCustomer): CardPlan
  buttons(customer: CareCustomer, status: CardStatus): CardButton[]
  book(page: Page, customer: CareCustomer): Promise<void>
  /** The special report's customer. */
  reported(customer: CareCustomer): Record<string, unknown>
}

export const button = (action: CustomerAction, more?: Partial<CardButton>): CardButton => ({
  action,
  label: LABELS[action],
  ...more,
})

/** What the customer's state asks for. */
export function buttonsOfState({ customerStatus }: CareCustomer): CardButton[] {
  if (!customerStatus || sameCode(customerStatus, 1))
    return [button('report'), button('book', { main: true })]
  if (sameCode(customerStatus, 2)) return [button('operate'), button('execute', { main: true })]
  if (isAbsent(customerStatus)) return [button('cancelReport'), button('book', { disabled: true })]
  return []
}
