import { labelOf, type Code, type Id, type Labels } from '@/records/codes'
import type { CareOrderRow } from './careOrder'
import type { ProjectCustomer } from './projectCustomer'
import type { VitalSigns } from './vitalSigns'

/** `careOrderStatus` of a project's order, in the order of a visit. "31" is a state of the back end's own. */
export const PROJECT = {
  /** The staff has not accepted it yet. */
  offered: '1',
  booked: '10',
  signedIn: '20',
  inService: '31',
  /** Its service items are chosen. */
  chosen: '32',
  submitted: '40',
  signedOut: '50',
  cancelled: '3',
} as const
export type ProjectStatus = (typeof PROJECT)[keyof typeof PROJECT]

const { booked, signedIn, inService, chosen, submitted, cancelled } = PROJECT

const OPEN: readonly string[] = [booked, signedIn, inService, chosen, submitted]

/** Whether an order can be carried out, moved and deleted. */
export const isOpen = ({ careOrderStatus }: { careOrderStatus?: Code }) =>
  OPEN.includes(String(careOrderStatus))

const PROJECT_STATUSES: Labels = {
  [booked]: '已预约',
  [signedIn]: '已签到',
  [submitted]: '已服务',
  [cancelled]: '已取消',
}
export const projectStatusLabel = (order: { careOrderStatus?: Code }) =>
  labelOf(PROJECT_STATUSES, order.careOrderStatus, '服务中')

/** An order in the lists of the home visits. */
export interface ProjectOrderRow extends CareOrderRow {
  projectId?: Id
  /** The customer's last nursing and last training visit. */
  nursingLastTime?: string
  trainLastTime?: string
}

/** A day of a project: orders to carry out, offers to accept, customers to book, and what is done. */
export interface ProjectDay {
  doing: ProjectOrderRow[]
  undo: ProjectOrderRow[]
  recommendCustomers: ProjectOrderRow[]
  ado: ProjectOrderRow[]
}

/** An entry of a project's catalogue of services. */
export interface ProjectServiceItem {
  serviceItemId: Id
  /** Its code. */
  itemId: string
  itemName: string
  /** Minutes. */
  itemMinDuration: number
  itemMaxDuration?: number
  /** How often it is granted in a period (`SERVICE_PERIODS`). */
  serviceFrequency?: number
  serviceFrequencyType?: Code
  /** Yuan for one unit. */
  itemPrice: number
  unit: string
}

export const SERVICE_PERIODS: Labels = { 10: '每周', 20: '每月', 30: '每年' }

/** What is done once in a visit is not counted further. */
export const mostOf = ({ unit }: Pick<ProjectServiceItem, 'unit'>) => (unit === '次' ? 1 : 9999)

/** A service item chosen for a visit. */
export interface ProjectCareOrderItem extends Pick<
  ProjectServiceItem,
  'serviceItemId' | 'itemId' | 'itemName' | 'itemMinDuration'
> {
  serviceCount: number
  /** Yuan for one unit. */
  serviceAmount: number
}

/** What the chosen items cost, in yuan to the cent. */
export function totalOf(items: Pick<ProjectCareOrderItem, 'serviceCount' | 'serviceAmount'>[]): number {
  const priceOf = ({ serviceAmount = 0, serviceCount = 0 }) => Math.abs(serviceAmount * serviceCount)
  const sum = items.reduce((total, item) => total + priceOf(item), 0)
  return Math.round(sum * 100) / 100
}

/** An order of a care project as its pages read it. */
export interface ProjectCareOrder {
  customer: Partial<ProjectCustomer>
  order: Partial<VitalSigns> & {
    careOrderId: Id
    careOrderStatus: ProjectStatus
    auditStatus?: Code
    signInTime?: string
    signOutTime?: string
    /** The least time of the service, in minutes. */
    serviceTime?: number
    performerMark?: string
    evaluateScore?: number
    /** Address of the customer's signature. */
    sign?: string
    /** Address of the customer's spoken evaluation. */
    evaluateFile?: string
    /** File groups of the photos. */
    abnormalExplainPicture?: Id
    preServicePicture?: Id
    inServicePicture?: Id
    afterServicePicture?: Id
  }
  projectCare: { servedType?: Code }
  items: ProjectCareOrderItem[]
}
