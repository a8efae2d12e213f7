import type { NurseHomeCounts } from '@/records/care/nurseHome'
import type { Code, Id } from '@/records/codes'
import type { Route } from '@/routes'
import { NURSE, TRAINER } from '@/utils/role'

/** What the lists are told: the line, and the nurse's zone once it is known. */
export interface Here {
  type: Code
  zoneId?: Id
}

interface CustomerCounter {
  label: string
  /** A list without a figure has none. */
  count?: keyof NurseHomeCounts
  route: Route
  /** The list's `item`. */
  item?: (here: Here) => object
  hiddenFrom?: string[]
}

const here = ({ type, zoneId }: Here) => ({ type, zoneId })

const toBook = {
  route:
    '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/appointmentCustomer/appointmentCustomer' as const,
  item: ({ type, zoneId }: Here) => ({ type, pageStatus: 4, zoneId }),
}

/** The customers in their groups. */
export const CUSTOMER_COUNTERS: CustomerCounter[] = [
  {
    label: '服务客户数',
    count: 'allCustomerCount',
    route: '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/myCustomer/myCustomer',
    item: ({ type, zoneId }) => ({ pageStatus: 1, type, zoneId }),
  },
  { label: '新增需求', route: '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/newAddList/clueList' },
  {
    label: '新分配：',
    count: 'newCustomerCount',
    route: '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/addCustomer/addCustomer',
    item: here,
  },
  {
    label: '异常客户：',
    count: 'abnormalCustomerCount',
    route:
      '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/abnormalCustomer/abnormalCustomer',
    item: here,
  },
  { label: '可预约：', count: 'noAppointmentCustomerCount', ...toBook },
  {
    label: '待挖掘：',
    count: 'notFoundCustomerCount',
    route:
      '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/notDigCustomer/notDigCustomer',
    item: ({ type }) => ({ type }),
    hiddenFrom: [NURSE, TRAINER],
  },
  {
    label: '未享受辅具客户：',
    count: 'unEnjoyCustomerCount',
    route:
      '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/notEnjoyedAssistiveCustomer/notEnjoyedAssistiveCustomer',
    item: here,
  },
  {
    label: '待遇次数和计划次数不一致客户：',
    count: 'enjoyWithPlanConsistentCount',
    route:
      '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/enjoyWithPlanConsistent/enjoyWithPlanConsistent',
    item: here,
    hiddenFrom: [TRAINER],
  },
]

/** The button "预约客户" opens what "可预约：" opens. */
export const BOOKING = toBook
export const UNFINISHED = {
  route:
    '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/monthIncompleteCustomer/monthIncompleteCustomer' as const,
  item: here,
}
