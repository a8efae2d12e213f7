import { sameCode, type Code, type Id, type Labels } from '@/records/codes'
import type { CustomerHead } from './assistiveCustomer'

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
  astSubId?: Id
  nuiqueCode?: string
  productSerial?: string
  /** Empty on a sold line; a returned line has its reason beside it. */
  returnOrderRequestStatus?: Code | null
  fallbackReason?: string
}

/** A sale request, or the return of one. */
export interface SaleOrder extends CustomerHead {
  saleOrderNum: string
  /** Returns: the order whose devices come back. */
  fallbackSaleOrderNum?: string
  /** Where the devices are collected. */
  deliveryPointId: Id
  deliveryPointName: string
  serviceType: Code
  requestStatus: Code
  requestTime: string
  createTime: string
  /** The lines; lists call them `sysSaleInfoTotal`. */
  sysSaleAssistives?: SaleOrderLine[]
  sysSaleInfoTotal?: SaleOrderLine[]
  /** Until when a completed deal can be returned. */
  fallbackLimitTime?: string
  /** File groups of the photos and the signature at a return's arrival. */
  deliveryPicture?: Id
  deliverySignUrl?: Id
}

/** A customer of a request that is being prepared, with the chosen devices. */
export interface RequestedCustomer extends CustomerHead {
  saleOrderNum: string
  deliveryPointId: Id
  deliveryPointName: string
  serviceType?: Code | null
  sysSaleInfoDtos?: SaleOrderLine[]
}

/** How much of which product, in whatever order: two requests for the same are equal. */
export const quantities = (lines: { astProductId?: Id; number?: number | string }[] = []) =>
  lines.map(({ astProductId, number }) => `${astProductId}x${Number(number)}`).sort()

export const SERVICE_TYPES: Labels = { 1: '初次配置', 2: '续租', 3: '续买', 4: '恢复服务', 6: '样品' }

/** What pickers offer: all but the samples. */
export const SERVICE_CHOICES = [1, 2, 3, 4].map((value) => ({ text: SERVICE_TYPES[value]!, value }))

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

/** The detail of a return also names the states on its way back; its arrival is confirmed under names of its own. */
export const RETURN_DETAIL_STATUSES: Labels = { ...RETURN_STATUSES, 3: '退货中', 5: '退货中' }
export const RETURN_ARRIVAL_STATUSES: Labels = { ...RETURN_DETAIL_STATUSES, 4: '', 16: '送货员待取货' }

/** What the lists ask for while no status is chosen. */
export const ALL_REQUESTS = ['1', '2', '3', '4', '5', '8', '10', '12', '13']
export const ALL_RETURNS = ['1', '4', '9', '12', '13', '14', '15']

/** Before the devices leave the warehouse a request is cancelled, afterwards it is returned. */
export const isCancellable = ({ requestStatus }: Pick<SaleOrder, 'requestStatus'>) =>
  [1, 3].some((status) => sameCode(status, requestStatus))

export const isLease = (line: { astType?: Code }) => sameCode(line.astType, 2)
