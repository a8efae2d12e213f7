import type { Code, Id, Labels } from '@/records/codes'

/** Where a stock movement was recorded. */
export interface StockPlace {
  signInAddr: string
  signInLnglat: string
}

/** Bought items or a leased unit that leave a delivery point or come back to it. */
export interface StockLine extends StockPlace {
  astProductId?: Id
  /** The bought item, or the unit as a lease asset; null on a return. */
  astSubId?: Id | null
  /** As typed, or 1 for a unit. */
  operateNum?: number | string
  /** 1 bought, 2 leased. */
  astType: 1 | 2
  nuiqueCode?: string
  warehouseId: Id
}

/** A unit that a disinfection centre takes in. */
export interface IntakeLine extends StockPlace {
  nuiqueCode: string
  operateNum: 1
  disinfectId: Id
}

/** A stock movement in a warehouse's history. */
export interface StockOperation {
  warehouseOrderId: Id
  createTime: string
  operateType: Code
  astName: string
  brand: string
  model: string
  spec: string
  operateNum: number
  unit: string
  /** Leased units. */
  nuiqueCode?: string
}

export const STOCK_OPERATIONS: Labels = {
  1: '入库',
  2: '出库',
  3: '配送领用',
  4: '消毒入库',
  5: '回退配送点',
}
