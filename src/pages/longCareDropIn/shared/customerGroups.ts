/*
 * Defines the customer lists of long-term care, each with its title, its request, and how a
 * customer's tag and time are worked out. The lists share one set of cards and differ in their
 * `status` number, which `longCareCards` uses to choose buttons. Tags come from label tables
 * looked up with a code of the customer.
 */
import { api } from '@/api'
import {
  lastSeen,
  nextOrLastSeen,
  pushed,
  REPORT_STATES,
  type CustomerGroup,
} from '@/components/care/customers/customerGroups'
import { CUSTOMER_STATUSES, type CareCustomer } from '@/records/care/careCustomer'
import { labelOf, type Labels } from '@/records/codes'
import { longCareCards } from './customerCards'

/**
 * Takes four labels out of the full table by their numeric keys. Lists that use the short table
 * have no label of their own for any further status.
 */
const { 1: toBook, 2: toExecute, 3: inHospital, 4: away } = CUSTOMER_STATUSES
const SHORT_STATUSES = { 1: toBook, 2: toExecute, 3: inHospital, 4: away } as Labels

/**
 * Takes the label table first and returns the function that a group calls with each customer, so
 * one lookup serves both tables.
 */
const status =
  (labels: Labels) =>
  ({ customerStatus }: CareCustomer) =>
    labelOf(labels, customerStatus)

/**
 * The groups take these methods as bare references, so `this` is not `customers` when a list calls
 * its `fetch`.
 */
const customers = api.hlyCommonCustomer

export const longCareGroups = {
  all: {
    title: '我的客户',
    cards: longCareCards,
    fetch: customers.getAllCustList,
    choice: 'enjoyAssistiveService',
    status: 1,
    tag: status(CUSTOMER_STATUSES),
    time: nextOrLastSeen,
  },
  toBook: {
    title: '预约客户',
    cards: longCareCards,
    fetch: customers.getUnAppointedCustList,
    status: 2,
    time: lastSeen,
  },
  abnormal: {
    title: '异常客户',
    cards: longCareCards,
    fetch: customers.getAbnormalCustList,
    choice: 'enjoyAssistiveService',
    status: 4,
    // Looks up the report type instead of the customer status, so the tag names what was reported.
    tag: ({ reportType }) => labelOf(REPORT_STATES, reportType),
    time: pushed,
  },
  newlyAssigned: {
    title: '新增客户',
    cards: longCareCards,
    fetch: customers.getNewAllocationCustList,
    choice: 'enjoyAssistiveService',
    status: 1,
    tag: status(SHORT_STATUSES),
    time: pushed,
  },
  unfinished: {
    title: '本月未完成客户',
    cards: longCareCards,
    fetch: customers.getUnFinishedCustList,
    status: 1,
    tag: status(SHORT_STATUSES),
    time: nextOrLastSeen,
  },
  planDiffers: {
    title: '待遇次数与计划次数不一致客户',
    cards: longCareCards,
    fetch: customers.getEnjoyWithPlanConsistentList,
    status: 1,
    tag: status(SHORT_STATUSES),
    time: nextOrLastSeen,
  },
} satisfies Record<string, CustomerGroup>
