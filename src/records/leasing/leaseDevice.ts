import { labelOf, type Code, type Id, type Labels } from '@/records/codes'

/** One leased unit. */
export interface LeaseDevice {
  /** The unique code on the unit's label. */
  nuiqueCode: string
  /** The maker's serial number. */
  productSerial: string
  /** The unit as a lease asset. */
  assistiveLeaseId: Id
  /** The unit within a customer's lease or an order. */
  astSubId: Id
  /** The device category. */
  astId: Id
  /** The product: a node of `specs` of `ProductCard`. */
  astProductId: Id
  astName: string
  brand: string
  model: string
  spec: string
  warehouseId: Id
  warehouseName: string
  zoneId: Id
  operateStatus: Code
  updateTime: string
}

/** A unit among a customer's leases. */
export interface LeasedDevice extends LeaseDevice {
  startDate: string
  endDate: string
  /** On recycling lines: the order, and the line of the configuration that handed the unit over. */
  workOrderId?: Id
  alloInfoId?: Id
  astType?: Code
}

/** A device that a customer bought. */
export interface BoughtDevice {
  astProductId: Id
  astId: Id
  astName: string
  brand: string
  model: string
  spec: string
  num: number
  unit: string
  custId: Id
  /** When it was handed over. */
  signOutTime?: string
  /** 2 returned, 3 exchanged. */
  replaceType?: Code | null
}

const KEPT: Labels = { 1: '入库待用', 2: '租赁中', 3: '维修中', 4: '暂停使用中', 5: '回收中' }

/** States of a unit as the customer and recycling pages name them. */
export const CUSTOMER_UNIT_STATES: Labels = { ...KEPT, 6: '待报废' }

/** States of a unit as the warehouse pages name them. */
export const WAREHOUSE_UNIT_STATES: Labels = {
  ...KEPT,
  6: '消毒中',
  7: '已出库',
  8: '消毒完成',
  9: '消毒完成回退中',
}

/** A query value alone: the units that wait for disinfection at a centre. */
export const AWAITING_DISINFECTION = 14
export const DISINFECTED = 8

export interface LeaseOperation {
  code: string
  label: string
  /** The states that it can lead to. */
  to: string[]
}

const REPAIR = { code: '4', label: '维修报备', to: ['维修中'] }

const OPERATIONS: Record<string, LeaseOperation[]> = {
  租赁中: [{ code: '6', label: '暂停报备', to: ['暂停使用中'] }, REPAIR],
  暂停使用中: [{ code: '7', label: '恢复使用', to: ['租赁中'] }, REPAIR],
  维修中: [{ code: '5', label: '维修完成', to: ['租赁中', '暂停使用中'] }],
}

/** What may be done with a customer's unit in its present state. */
export const leaseOperations = (unit: Pick<LeaseDevice, 'operateStatus'>) =>
  OPERATIONS[labelOf(CUSTOMER_UNIT_STATES, unit.operateStatus)] ?? []
