import { isAbsent, type CareCustomer } from '@/records/careCustomer'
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

const button = (action: CustomerAction, more?: Partial<CardButton>): CardButton => ({
  action,
  label: LABELS[action],
  ...more,
})

function buttonsOfState({ customerStatus }: CareCustomer): CardButton[] {
  if (!customerStatus || sameCode(customerStatus, 1))
    return [button('report'), button('book', { main: true })]
  if (sameCode(customerStatus, 2)) return [button('operate'), button('execute', { main: true })]
  if (isAbsent(customerStatus)) return [button('cancelReport'), button('book', { disabled: true })]
  return []
}

export function customerButtons(customer: CareCustomer, status: CardStatus): CardButton[] {
  if (status === 4) return []
  return [...(status === 1 ? [button('revisit')] : []), ...buttonsOfState(customer)]
}
