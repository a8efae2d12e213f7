import type { ProjectBoard } from '@/records/care/project'
import type { Code, Id } from '@/records/codes'
import type { Route } from '@/routes'

/** What the lists are told of the home that opens them. */
export interface Here {
  type: Code
  zoneId?: Id
  projectId: Id
}

interface CustomerCounter {
  label: string
  count: keyof ProjectBoard
  route: Route
  /** The list stands for this state of the customers. */
  pageStatus?: 1 | 4
}

/** The button "预约客户" opens what "可预约：" opens. */
export const BOOKING: CustomerCounter = {
  label: '可预约：',
  count: 'canAppointmentCustomerCount',
  route: '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/appointmentCustomer/index',
  pageStatus: 4,
}

/** The customers in their groups. */
export const CUSTOMER_COUNTERS: CustomerCounter[] = [
  {
    label: '服务客户数',
    count: 'allCustomerCount',
    route: '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/myCustomer/myCustomer',
    pageStatus: 1,
  },
  {
    label: '新分配：',
    count: 'newlyAssignedCustomerCount',
    route: '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/addCustomer/addCustomer',
  },
  {
    label: '异常客户：',
    count: 'abnormalCustomerCount',
    route: '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/abnormalCustomer/abnormalCustomer',
  },
  BOOKING,
]
