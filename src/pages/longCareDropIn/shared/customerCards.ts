/*
 * Decides what a long-term-care customer card shows and which buttons it has. The customer's own
 * status picks between the booked visit and the month's plan, whereas the buttons also depend on
 * the status passed in for the list. Booking from a card goes through `mayBook` before any page
 * opens.
 */
import {
  button,
  buttonsOfState,
  type CardPlan,
  type CustomerCards,
} from '@/components/care/customers/customerCards'
import { mayBook } from '@/flows/care/mayBook'
import { NURSING_PAGES } from '@/flows/care/useOrderRoads'
import type { CareCustomer } from '@/records/care/careCustomer'
import { sameCode } from '@/records/codes'
import { roleKey, TRAINER } from '@/utils/role'
import { longCare } from './line'

/** Visits and hours of a month; no hours leave only the unit. */
const amount = (visits: number | undefined, hours: number | undefined) =>
  `${visits ?? ''}次 ${Number(Number(hours ?? 0).toFixed(2)) || ''}小时`

/**
 * A missing plan still gives a full card. With 4 visits and 2.5 hours a fact reads "4次 2.5小时", as
 * the number conversion drops the trailing zero of "2.50".
 */
function monthPlan({ custCarePlanVo: plan }: CareCustomer): CardPlan {
  const role = roleKey()
  const granted = { label: '待遇次数：', text: `${plan?.enjoyBenefitsFrequency ?? 0}次` }
  // An unknown role gets the short heading like a trainer, yet keeps the granted visits, which are
  // left out for trainers alone.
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

/** Nobody is booked who is in hospital, away or dead; the customer's status does not tell each of them. */
const cannotBeBooked = ({ reportType }: CareCustomer) => [3, 4, 5].some((type) => sameCode(type, reportType))

export const longCareCards: CustomerCards = {
  line: longCare,
  plan: (customer) => (sameCode(customer.customerStatus, 2) ? bookedVisit(customer) : monthPlan(customer)),
  // Status 4, which the abnormal group carries, has no buttons at all; status 1 puts the revisit
  // button in front of the others.
  buttons(customer, status) {
    if (status === 4) return []
    // The book button is replaced by a disabled one rather than removed, so it keeps its place in
    // the row.
    const buttons = buttonsOfState(customer).map((one) =>
      one.action === 'book' && cannotBeBooked(customer) ? button('book', { disabled: true }) : one,
    )
    return status === 1 ? [button('revisit'), ...buttons] : buttons
  },
  reported: ({ careCustId }) => ({ careCustId }),

  async book(page, { careCustId, reportTime }) {
    if (await mayBook(page, careCustId)) page.openPage(NURSING_PAGES.planChoice, { careCustId, reportTime })
  },
}
