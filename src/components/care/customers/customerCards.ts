import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { care, type CareLine } from '@/flows/care/careLine'
import { NURSING_PAGES } from '@/flows/care/useOrderRoads'
import type { Page } from '@/platform/pages'
import { isAbsent, type CareCustomer } from '@/records/care/careCustomer'
import { sameCode } from '@/records/codes'
import { roleKey, TRAINER } from '@/utils/careRole'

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
  /** Tells the return visits whose customer it is. */
  visitType: string
  plan(customer: CareCustomer): CardPlan
  buttons(customer: CareCustomer, status: CardStatus): CardButton[]
  book(page: Page, customer: CareCustomer): Promise<void>
  /** The special report's customer. */
  reported(customer: CareCustomer): Record<string, unknown>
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

/** Visits and hours of a month; no hours leave only the unit. */
const amount = (visits: number | undefined, hours: number | undefined) =>
  `${visits ?? ''}次 ${Number(Number(hours ?? 0).toFixed(2)) || ''}小时`

function monthPlan({ custCarePlanVo: plan }: CareCustomer): CardPlan {
  const role = roleKey()
  const granted = { label: '待遇次数：', text: `${plan?.enjoyBenefitsFrequency ?? 0}次` }
  return {
    heading: role && role !== TRAINER ? '月计划' : '计划',
    facts: [
      ...(role === TRAINER ? [] : [granted]),
      { label: '计划：', text: amount(plan?.custPlanFrequency, plan?.custPlanTime) },
      { label: '剩余：', text: amount(plan?.custRemainingFrequency, plan?.custRemainingTime) },
    ],
  }
}

const bookedVisit = ({ planContentDesc, planServiceDuration }: CareCustomer): CardPlan => ({
  facts: [
    { label: '计划服务项目：', text: planContentDesc ?? '' },
    { label: '计划服务时长：', text: `${planServiceDuration ?? 0}分钟` },
  ],
})

/** Long-term care. */
export const careCards: CustomerCards = {
  line: care,
  visitType: 'careorder',
  plan: (customer) => (sameCode(customer.customerStatus, 2) ? bookedVisit(customer) : monthPlan(customer)),
  buttons(customer, status) {
    if (status === 4) return []
    return [...(status === 1 ? [button('revisit')] : []), ...buttonsOfState(customer)]
  },
  reported: ({ careCustId }) => ({ careCustId }),

  /** A customer who has a booked visit is booked again only on purpose. */
  async book(page, { careCustId, reportTime, reportType }) {
    const answer = await accepted(() => api.careDropIn.check({ careCustId }))
    if (!answer) return
    const message = '该客户有已预约未执行的工单，是否继续预约？'
    const goesOn = answer.data || (await page.ask({ message, confirm: '确认', cancel: '取消' }))
    if (!goesOn || [3, 4, 5].some((type) => sameCode(type, reportType))) return
    void page.openPage(NURSING_PAGES.planChoice, { careCustId, reportTime })
  },
}
