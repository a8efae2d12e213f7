import type { VitalSigns } from '../../src/records/care/vitalSigns.ts'
import { dayText } from '../core.ts'
import type { Point } from '../map.ts'
import type { SampleUser } from '../users.ts'
import { lineOf, type Line, type Person } from './person.ts'
import type { Client, Visit } from './project/records.ts'
import { TRAINING_PACKAGE, type ServicePackage } from './services.ts'

export interface Customer extends Person {
  /** A position that the staff corrected takes the place of the spot. */
  home?: Point
  /** Nobody has confirmed the recorded position yet: the staff is asked to. */
  unconfirmed?: boolean
  /** Minutes that the last visit before this one leaves too short. */
  tooSoon?: number
  /** Visits that the benefit grants, and visits planned, a month. */
  benefit: number
  visits: number
  servicePackage: ServicePackage
  /** The staff chooses among the plan's items. */
  chooses: boolean
}

export interface Plan extends ServicePackage {
  carePlanId: string
  careCustId: string
  line: Line
  /** "yyyy-MM" */
  month: string
  /** Its place within the month, from 1. */
  number: number
}

export interface Order extends Partial<VitalSigns> {
  careOrderId: string
  careOrderType: Line
  careCustId: string
  carePlanId: string | null
  performerUserId: string
  performerUserName: string
  appointTime: string
  /** 0 booked, 1 signed in, 2 served, 3 signed out */
  implStatus: number
  careOrderSignStatus: '' | '1' | '2'
  /** 1 to execute, 2 executed, 3 cancelled */
  careOrderStatus: '1' | '2' | '3'
  auditStatus?: '0' | '1' | '2'
  auditRefuseReason?: string
  parentOrderId?: string
  childrenOrderId?: string
  signInTime?: string
  signOutTime?: string
  cancelTime?: string
  actualContent?: string
  actualContentDesc?: string
  performerMark?: string
  sign?: string
  evaluateScore?: number
  evaluateFile?: string
  representationsReason?: string
}

const PHOTO_GROUPS = [
  'preServicePicture',
  'inServicePicture',
  'afterServicePicture',
  'medicalInsurancePicture',
  'abnormalExplainPicture',
  'representationsPicture',
  'doorPlatePicture',
] as const

/** The file groups that an order carries for its photos. */
export const photoGroups = ({ careOrderId }: Pick<Order, 'careOrderId'>) =>
  Object.fromEntries(PHOTO_GROUPS.map((name, index) => [name, `${careOrderId}${index + 1}`])) as Record<
    (typeof PHOTO_GROUPS)[number],
    string
  >

/** An order that a customer asks for and the staff may confirm. */
export interface Offer {
  receivingOrderId: string
  careOrderType: Line
  careCustId: string
  carePlanId: string
  appointTime: string
}

export interface Leave {
  id: string
  date: string
}

export interface Message {
  messageId: string
  type: string
  content: string
  penetrateUrl: string
  readed: string
  projectId?: string
}

export interface Clue {
  clueId: string
  custName: string
  phone: string
  intention: string
  [field: string]: unknown
}

export const thisMonth = () => dayText().slice(0, 7)
export function nextMonth() {
  const now = new Date()
  return dayText(new Date(now.getFullYear(), now.getMonth() + 1, 1)).slice(0, 7)
}

/** One staff member's customers and work. Every account has its own, so that two people can try things out at once. */
export class Caseload {
  readonly customers: Customer[] = []
  readonly orders: Order[] = []
  readonly offers: Offer[] = []
  readonly leave: Leave[] = []
  readonly messages: Message[] = []
  readonly clues: Clue[] = []
  /** Care projects have customers and orders of their own. */
  readonly clients: Client[] = []
  readonly visits: Visit[] = []
  private lastNumber = 0

  constructor(readonly user: SampleUser) {}

  newId = () => `${this.user.uid}${String(++this.lastNumber).padStart(5, '0')}`

  /** Books a visit, for a plan or without one yet. */
  book(
    careOrderType: Line,
    { careCustId, carePlanId = null }: { careCustId: string; carePlanId?: string | null },
    appointTime: string,
    more: Partial<Order> = {},
  ): Order {
    const order: Order = {
      careOrderId: this.newId(),
      careOrderType,
      careCustId,
      carePlanId,
      performerUserId: this.user.uid,
      performerUserName: this.user.nickName,
      appointTime,
      implStatus: 0,
      careOrderSignStatus: '',
      careOrderStatus: '1',
      ...more,
    }
    this.orders.push(order)
    return order
  }

  customer = (id: unknown) => this.customers.find(({ info }) => info.careCustId === String(id))
  order = (id: unknown) => this.orders.find((order) => order.careOrderId === String(id))
  customerOf = (order: { careCustId: string }) => this.customer(order.careCustId)!

  plansOf({ info, visits, servicePackage }: Customer, line: Line, month = thisMonth()): Plan[] {
    return Array.from({ length: visits }, (_, index) => ({
      ...(line === '1' ? servicePackage : TRAINING_PACKAGE),
      carePlanId: `${info.careCustId}${line}${month.replace('-', '')}${index + 1}`,
      careCustId: info.careCustId,
      line,
      month,
      number: index + 1,
    }))
  }

  /** A plan's id tells its customer, line and month. */
  plan(id: unknown): Plan | undefined {
    const [, careCustId, line, year, month] = /^(\d+)([12])(\d{4})(\d{2})\d$/.exec(String(id)) ?? []
    const customer = this.customer(careCustId)
    return (
      customer &&
      this.plansOf(customer, lineOf(line), `${year}-${month}`).find((plan) => plan.carePlanId === id)
    )
  }

  /** What an order serves: its plan, or the customer's usual services while none is chosen. */
  serviceOf(order: Order): ServicePackage {
    const usual = order.careOrderType === '1' ? this.customerOf(order).servicePackage : TRAINING_PACKAGE
    return this.plan(order.carePlanId) ?? usual
  }

  /** The order that stands for a plan now: neither cancelled nor booked anew. */
  orderFor = (plan: Plan) =>
    this.orders.find(
      (order) =>
        order.carePlanId === plan.carePlanId && order.careOrderStatus !== '3' && !order.childrenOrderId,
    )

  /** Nursing visits beyond the benefit can be planned but not booked. */
  isGranted = (plan: Plan) => plan.line === '2' || plan.number <= this.customer(plan.careCustId)!.benefit

  freePlans = (customer: Customer, line: Line, month = thisMonth()) =>
    this.plansOf(customer, line, month).filter((plan) => this.isGranted(plan) && !this.orderFor(plan))

  ordersOf = (line: Line) => this.orders.filter((order) => order.careOrderType === line)
  /** The orders that the staff member executes; a customer's plans may also be served by somebody else. */
  ownOrders = (line: Line) => this.ordersOf(line).filter((order) => order.performerUserId === this.user.uid)

  executed = (customer: Customer, line: Line) =>
    this.ordersOf(line)
      .filter((order) => order.careCustId === customer.info.careCustId && order.careOrderStatus === '2')
      .sort((a, b) => b.signOutTime!.localeCompare(a.signOutTime!))

  booked = (customer: Customer, line: Line) =>
    this.ownOrders(line)
      .filter((order) => order.careCustId === customer.info.careCustId && order.careOrderStatus === '1')
      .sort((a, b) => a.appointTime.localeCompare(b.appointTime))[0]

  isOnLeave = (time: string) => this.leave.some(({ date }) => time.startsWith(date))
}
