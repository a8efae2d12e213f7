import { sameCode, type Code, type Id, type Labels } from '@/records/codes'

/** A device on a sale order. */
export interface SaleOrderLine {
  /** 1 purchase, 2 lease. */
  astType: Code
  astProductId: Id
  astName: string
  brand: string
  model: string
  spec: string
  number: number
  unit: string
  /** Leased units. */
  nuiqueCode?: string
  /** Empty on a sold line; a returned line has its reason beside it. */
  returnOrderRequestStatus?: Code | null
  fallbackReason?: string
}

/** A sale request and, once returned, its return. */
export interface SaleOrder {
  saleOrderNum: string
  custId: Id
  custName: string
  documentNum: string
  /** Where the devices are collected. */
  deliveryPointId: Id
  deliveryPointName: string
  /** The warehouse that delivers. */
  warehouseId: Id
  serviceType: Code
  requestStatus: Code
  requestTime: string
  createTime: string
  /** List rows: the devices, and their total. */
  astList?: Omit<SaleOrderLine, 'astType'>[]
  total?: number
  /** The return's order number. */
  fallbackSaleOrderNum?: string
  sysSaleAssistives?: SaleOrderLine[]
  /** While a request is being prepared: the customer's chosen lines. */
  sysSaleInfoDtos?: Omit<SaleOrderLine, 'astType'>[]
}

/** Pickers offer all but the samples. */
export const SERVICE_TYPES: Labels = { 1: '初次配置', 2: '续租', 3: '续买', 4: '恢复服务', 6: '样品' }

export const REQUEST_STATUSES: Labels = {
  1: '待审核',
  2: '审核拒绝',
  3: '待出库',
  4: '送货员待取货',
  5: '已到达',
  8: '已领用',
  10: '交易成功',
  12: '交易关闭',
  13: '配送中',
  14: '送货员待送达',
  15: '适配师待送达',
  16: '送货员待取货',
}

export const RETURN_STATUSES: Labels = {
  1: '退货审核',
  4: '送货员待取货',
  9: '已退货',
  12: '交易关闭',
  13: '配送中',
  14: '送货员待送达',
  15: '适配师待送达',
}

/** The detail of a return also names the states on its way back. */
export const RETURN_DETAIL_STATUSES: Labels = { ...RETURN_STATUSES, 3: '退货中', 5: '退货中' }

/** What the lists ask for while no status is chosen. */
export const ALL_REQUESTS = ['1', '2', '3', '4', '5', '8', '10', '12', '13']
export const ALL_RETURNS = ['1', '4', '9', '12', '13', '14', '15']

/** Before the devices leave the warehouse a request is cancelled, afterwards it is returned. */
export const isCancellable = (order: Pick<SaleOrder, 'requestStatus'>) =>
  [1, 3].some((status) => sameCode(status, order.requestStatus))

export const isLease = (line: { astType?: Code }) => sameCode(line.astType, 2)
