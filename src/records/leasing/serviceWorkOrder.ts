import { labelOf, sameCode, type Code, type Id, type Labels } from '@/records/codes'
import type { AssistiveCustomer } from './assistiveCustomer'
import type { OrderedDevices } from './productCard'
import type { SaleOrder } from './saleOrder'

type CustomerFields = Pick<
  AssistiveCustomer,
  | 'custId'
  | 'custName'
  | 'sex'
  | 'age'
  | 'phone'
  | 'familyMember'
  | 'familyMemberPhone'
  | 'documentNum'
  | 'disabilityGradeName'
  | 'astEnjoyAmount'
  | 'surplusAmount'
  | 'insuredType'
  | 'address'
  | 'zoneId'
  | 'remark'
>

/** An adaptation, configuration or recycling at a leasing customer's home. */
export interface ServiceWorkOrder extends CustomerFields {
  workOrderId: Id
  workOrderType: Code
  implStatus: Code
  /** 1 while not executed. */
  workOrderStatus: Code
  appointTime: string
  signInTime?: string
  signOutTime?: string
  /** 1 when the order has crossed into a later month. */
  kipMonthFlag: Code
  /** The service type of a configuration (`SERVICE_TYPES`). */
  alloServiceType?: Code
  /** The sale order of a configuration; its status is empty until one is requested. */
  sysSaleOrder?: { [Field in 'saleOrderNum' | 'requestStatus']?: SaleOrder[Field] | null }
  /** The bound sale order's id. */
  bindFlag?: Id | null
  /** The configuration that belongs to an adaptation. */
  alloWorkOrderId?: Id
  /** The online appointment that the order came from. */
  receivingOrderId?: Id | null
  medicalPushTime?: string
  remainingDays?: number
  lastAlloTime?: string
  lastTime?: string
  lastDeliveryTime?: number
  endTime?: string
  expirationTime?: number
}

/** The customer of an order, as the pages see it that carry the order out or show it. */
export interface OrderCustomer extends AssistiveCustomer {
  appointTime: string
  signInTime?: string
  signOutTime?: string
  /** The configuration that belongs to an adaptation. */
  alloWorkOrderId?: Id
  /** Address of the customer's signature. */
  sign?: string | null
  evaluateScore?: number | null
  /** The customer's spoken opinion. */
  evaluateFile?: string | null
  /** Adaptations: 2 when the advice is fixed, being the first configuration's devices. */
  aptamerType?: Code
  /** Configurations: the service type and the devices. */
  serviceType?: Code
  allos?: OrderedDevices
}

/** How far an order is (`implStatus`). One that was adapted by phone (-1) counts as booked. */
export const BOOKED = 0
export const SIGNED_IN = 1
export const EXECUTED = 2
export const SIGNED_OUT = 3

/** Whether an order has been carried out, by its `workOrderStatus`. */
export const workOrderState = ({ workOrderStatus }: { workOrderStatus?: Code }) =>
  sameCode(workOrderStatus, 1) ? '未执行' : '已执行'

export const WORK_ORDER_TYPES: Labels = { 1: '适配单', 2: '配置单', 3: '回收单' }

const EXECUTION: Labels = { 1: '已适配', 2: '已配置', 3: '已回收' }

/** Progress as the sales staff's work list names it. */
const SALES_PROGRESS: Labels = { '-1': '已电话适配', 0: '已预约', 1: '已签到', 3: '适配师待送达' }

/** Progress as the execution lists name it; a booked order shows nothing. */
const EXECUTION_PROGRESS: Labels = { 1: '已签到', 3: '已签退' }

const progressIn = (labels: Labels) => (order: Pick<ServiceWorkOrder, 'implStatus' | 'workOrderType'>) =>
  sameCode(order.implStatus, 2) ? labelOf(EXECUTION, order.workOrderType) : labelOf(labels, order.implStatus)

export const salesProgress = progressIn(SALES_PROGRESS)
export const executionProgress = progressIn(EXECUTION_PROGRESS)

const SALE_PROGRESS: Labels = {
  '': '待申请',
  1: '申请中',
  3: '申请中',
  4: '申请中',
  13: '申请中',
  5: '待领用',
  8: '待执行',
}

/** How far a configuration's devices have come. Renewed leases need no sale request. */
export function saleProgress(order: Pick<ServiceWorkOrder, 'alloServiceType' | 'sysSaleOrder'>): string {
  if (sameCode(order.alloServiceType, 2)) return '待执行'
  return labelOf(SALE_PROGRESS, order.sysSaleOrder?.requestStatus ?? '')
}

/**
 * Whether an order can be carried out now. One of an earlier month waits for another time, unless it is a configuration
 * whose devices are handed over; other configurations wait for their devices.
 */
export function isExecutable({
  workOrderType,
  kipMonthFlag,
  implStatus,
  alloServiceType,
  sysSaleOrder,
}: Pick<
  ServiceWorkOrder,
  'workOrderType' | 'kipMonthFlag' | 'implStatus' | 'alloServiceType' | 'sysSaleOrder'
>): boolean {
  const isLate = sameCode(kipMonthFlag, 1)
  if (!sameCode(workOrderType, 2)) return !isLate
  if (isLate) return sameCode(implStatus, EXECUTED)
  return sameCode(alloServiceType, 2) || sameCode(sysSaleOrder?.requestStatus, 8)
}
