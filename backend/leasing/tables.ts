import type { AssistiveCustomer } from '../../src/records/leasing/assistiveCustomer.ts'
import type { StockOperation } from '../../src/records/leasing/stockLine.ts'
import { timeText } from '../core.ts'
import type { Spot } from '../map.ts'
import { CENTRAL } from './places.ts'
import { product } from './products.ts'

/** Devices on an order of any kind: so many of a product, or one leased unit once it is known which. */
export interface Line {
  astType: 1 | 2
  astProductId: string
  num: number
  nuiqueCode?: string
  startDate?: string
  endDate?: string
}

export interface FollowUp {
  followUpId: string
  followUpTime: string
  followUpMark: string
  nextFollowUpTime?: string
  nextFollowUpMark?: string
}

export interface Customer {
  info: AssistiveCustomer & { custId: string }
  spot: Spot
  intention: string
  /** The special report in force, or "". */
  reportType: string
  medicalPushTime: string
  /** Wants no visit for the time being. */
  gaveUp?: boolean
  followUps: FollowUp[]
}

export interface WorkOrder {
  workOrderId: string
  /** 1 adaptation, 2 configuration, 3 recycling */
  workOrderType: '1' | '2' | '3'
  custId: string
  appointTime: string
  /** -1 adapted by phone, 0 booked, 1 signed in, 2 executed, 3 signed out; a recycling is then on its way */
  implStatus: '-1' | '0' | '1' | '2' | '3'
  signInTime?: string
  signOutTime?: string
  /** An online order that the adapter has to confirm. */
  receivingOrderId?: string
  /** Adaptations: the advice, by category. */
  advice: { astId: string; msg: string; choose: number }[]
  /** Configurations and recyclings: the devices. */
  lines: Line[]
  serviceType: string
  /** Configurations: bought devices that came back (2), and what the customer got for them (3). */
  replaced?: (Line & { replaceType: 2 | 3 })[]
  /** Configurations: the bound sale order. */
  saleOrderNum?: string
  /** Recyclings: "1" when the driver fetches the devices from the customer. */
  pickSignUp?: string
  /** Recyclings: handed in at a delivery point, or fetched. */
  handedIn?: boolean
  sign?: string
  evaluateScore?: number
  evaluateFile?: string
  saleRemark?: string
  /** What was said about an overdue order. */
  overdue?: { expectedReason: string; expectedRemark: string }
}

/** A sale request, or the return of one. */
export interface SaleOrder {
  saleOrderNum: string
  custId: string
  serviceType: string
  deliveryPointId: string
  /** The states of `REQUEST_STATUSES` and `RETURN_STATUSES`. */
  requestStatus: string
  requestTime: string
  collectTime?: string
  lines: Line[]
  /** Returns: the order whose devices come back, why, and whether the adapter has to bring them. */
  returnOf?: string
  fallbackReason?: string
  isWithAdapter?: boolean
}

/** A leased unit; it is in a warehouse, with a customer, or on its way. */
export interface Unit {
  nuiqueCode: string
  productSerial: string
  /** The unit as an asset: answers call it `assistiveLeaseId` in lists, `astSubId` elsewhere. */
  leaseId: string
  astProductId: string
  /** The states of `WAREHOUSE_UNIT_STATES`, and 14 while it waits for disinfection. */
  operateStatus: string
  updateTime: string
  warehouseId: string
  custId?: string
  startDate?: string
  endDate?: string
}

/** What a driver carries. */
export interface Delivery {
  deliveryOrderNum: string
  kind: 'delivery' | 'return' | 'recycling'
  /** A warehouse; recyclings also start at a customer's. */
  from: { warehouseId: string } | { custId: string }
  toWarehouseId: string
  /** 0 and 1 waiting, 2 under way, 3 finished */
  status: 0 | 1 | 2 | 3
  lines: Line[]
  outboundTime: string
  planTime: string
  actualPickupTime?: string
  actualDeliveryTime?: string
  saleOrderNum?: string
  workOrderId?: string
}

export type Movement = StockOperation & { warehouseId: string }

export const unitLine = ({ astProductId, nuiqueCode }: Unit): Line => ({
  astType: 2,
  astProductId,
  num: 1,
  nuiqueCode,
})

/** Why something cannot be done; undefined once it is done. */
export type Refusal = string | undefined

/** Everything that the leasing business remembers. Events change it, endpoints show it. */
export class Tables {
  readonly customers: Customer[] = []
  readonly workOrders: WorkOrder[] = []
  readonly saleOrders: SaleOrder[] = []
  readonly units: Unit[] = []
  readonly deliveries: Delivery[] = []
  readonly movements: Movement[] = []
  /** Devices that staff has taken from the delivery points and not brought back. */
  readonly takenOut: Line[] = []
  /** How many of a bought product a warehouse has. */
  private readonly goods = new Map<string, number>()
  private readonly accepted = new Set<string>()
  private lastNumber = 10000

  newId = () => String(++this.lastNumber)

  customer = (id: unknown) => this.customers.find(({ info }) => info.custId === String(id))
  workOrder = (id: unknown) => this.workOrders.find((order) => order.workOrderId === String(id))
  saleOrder = (num: unknown) => this.saleOrders.find((order) => order.saleOrderNum === String(num))
  unit = (code: unknown) => this.units.find((unit) => unit.nuiqueCode === String(code))
  unitByLease = (id: unknown) => this.units.find((unit) => unit.leaseId === String(id))
  delivery = (num: unknown) => this.deliveries.find((order) => order.deliveryOrderNum === String(num))
  leasedTo = (custId: unknown) => this.units.filter((unit) => unit.custId === String(custId))

  /** A submission carries a number of its own: one that was accepted is refused when it comes again. */
  async once(operIdentification: unknown, act: () => Refusal | Promise<Refusal>): Promise<Refusal> {
    const number = String(operIdentification ?? '')
    if (!number) return act()
    if (this.accepted.has(number)) return '请勿重复提交'
    this.accepted.add(number)
    const refusal = await act()
    if (refusal) this.accepted.delete(number)
    return refusal
  }

  stock = (warehouseId: string, astProductId: string) => this.goods.get(`${warehouseId}/${astProductId}`) ?? 0

  /** Why a warehouse cannot give these devices away. */
  lacks(warehouseId: string, lines: Line[]): Refusal {
    const wanted = new Map<string, number>()
    for (const { nuiqueCode, astProductId, num } of lines) {
      if (!nuiqueCode) wanted.set(astProductId, (wanted.get(astProductId) ?? 0) + num)
    }
    for (const [id, num] of wanted) {
      const left = this.stock(warehouseId, id)
      if (num > left) return `${product(id)!.astName}库存不足，剩余${left}${product(id)!.unit}`
    }
  }

  /** Devices come into a warehouse (`into` 1) or leave it (-1), and its history tells of it. */
  move(into: 1 | -1, warehouseId: string, lines: Line[], operateType: string) {
    for (const { astProductId, nuiqueCode = '', num } of lines) {
      const key = `${warehouseId}/${astProductId}`
      if (!nuiqueCode) this.goods.set(key, (this.goods.get(key) ?? 0) + into * num)
      const { astName, brand, model, spec, unit } = product(astProductId)!
      this.movements.unshift({
        warehouseOrderId: this.newId(),
        warehouseId,
        createTime: timeText(),
        operateType,
        astName,
        brand,
        model,
        spec,
        operateNum: num,
        unit,
        nuiqueCode,
      })
    }
  }

  /** Gives the units among these lines another state, and place or customer. */
  place(lines: Line[], operateStatus: string, change: Partial<Unit> = {}) {
    for (const { nuiqueCode } of lines) {
      const unit = this.unit(nuiqueCode)
      if (unit) Object.assign(unit, { operateStatus, updateTime: timeText(), ...change })
    }
  }

  /** A new unit of a product, in stock at the central warehouse. */
  addUnit(astProductId: string, change: Partial<Unit> = {}): Unit {
    const number = String(this.units.length + 1)
    const unit = {
      nuiqueCode: `17${number.padStart(17, '0')}`,
      productSerial: `SN${astProductId}${number.padStart(4, '0')}`,
      leaseId: `88${number.padStart(5, '0')}`,
      astProductId,
      operateStatus: '1',
      updateTime: timeText(),
      warehouseId: CENTRAL,
      ...change,
    }
    this.units.push(unit)
    return unit
  }
}
