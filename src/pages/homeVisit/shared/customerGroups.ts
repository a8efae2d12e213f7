import { api } from '@/api'
import {
  lastSeen,
  nextOrLastSeen,
  REPORT_STATES,
  type CustomerGroup,
} from '@/components/care/customers/customerGroups'
import { CUSTOMER_STATUSES } from '@/records/care/careCustomer'
import { labelOf, type Labels } from '@/records/codes'
import { homeVisitCards } from './customerCards'

const customers = api.homeVisitHlyCommonCustomer
/** The lists of a project have no search for assistive devices. */
const inProject =
  (list: typeof customers.getAllCustList): CustomerGroup['fetch'] =>
  (query, { projectId = '' }) =>
    list({ projectId, enjoyAssistiveService: '', ...query })

const TO_BOOK = CUSTOMER_STATUSES[1]!

/** A visit that has begun shows among all customers. */
const STATUSES: Labels = { ...CUSTOMER_STATUSES, 20: '已签到', 40: '已执行' }
const REPORTS: Labels = { ...REPORT_STATES, 11: CUSTOMER_STATUSES[11]! }
const NEW_STATES: Labels = { 2: CUSTOMER_STATUSES[2]!, 3: REPORTS[3]!, 4: REPORTS[4]! }

export const homeVisitGroups = {
  all: {
    title: '我的客户',
    cards: homeVisitCards,
    fetch: inProject(customers.getAllCustList),
    status: 1,
    tag: ({ customerStatus }) => labelOf(STATUSES, customerStatus, TO_BOOK),
    time: nextOrLastSeen,
  },
  toBook: {
    title: '预约客户',
    cards: homeVisitCards,
    /** They come all at once. */
    async fetch({ type, careCustName, disabilityGrade }, { projectId = '' }) {
      const query = { projectId, type, careCustName, disabilityGrade }
      const answer = await customers.getUnAppointedCustList(query)
      return { ...answer, rows: answer.data, total: answer.data?.length }
    },
    status: 2,
    time: lastSeen,
    whole: true,
  },
  abnormal: {
    title: '异常客户',
    cards: homeVisitCards,
    fetch: inProject(customers.getAbnormalCustList),
    status: 4,
    tag: ({ reportType }) => labelOf(REPORTS, reportType),
    time: () => '',
  },
  newlyAssigned: {
    title: '新增客户',
    cards: homeVisitCards,
    fetch: inProject(customers.getNewAllocationCustList),
    status: 1,
    tag: ({ reportType }) => labelOf(NEW_STATES, reportType, TO_BOOK),
    time: () => '',
  },
} satisfies Record<string, CustomerGroup>
