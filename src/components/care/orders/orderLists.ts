import type { Paged } from '@/api/endpoint'
import type { CareLine, ListItem } from '@/flows/care/careLine'
import type { BizFile } from '@/records/bizFile'
import { CANCELLED, isAudited, type CareOrderRow } from '@/records/care/careOrder'
import type { CareOrderCounts } from '@/records/care/nurseHome'
import { sameCode, type Code, type Labels } from '@/records/codes'
import type { PhotoItem } from '@/records/photoItem'
import type { Route } from '@/routes'
import type { ApiResult } from '@/utils/request'

/** An empty text filters nothing. */
interface Filter {
  careOrderStatus: Code
  auditStatus: Code
  custAppointmentStatus: Code
  /** Orders that can be carried out, in a line that has several such states. */
  awaitExecution: boolean
}

export interface OrderTab {
  label: string
  filter?: Partial<Filter>
  /** Lists what customers have booked and the staff may confirm. */
  toConfirm?: true
  /** Carries the number of refused audits. */
  refused?: true
}

export type OrderAction = 'view' | 'operate' | 'execute' | 'confirm'

export interface OrderState {
  label: string
  colour: string
}

/** What the list of all orders needs to know of a line of care. */
export interface OrderList {
  line: CareLine
  tabs: readonly OrderTab[]
  /** `item` is what the home told the page. */
  fetch(
    query: Paged<Partial<Filter> & { careOrderType: Code; careCustName: string }>,
    item: ListItem,
  ): Promise<ApiResult<CareOrderRow[]>>
  count(
    query: { careOrderType: Code },
    item: ListItem,
  ): Promise<ApiResult<Pick<CareOrderCounts, 'auditRefuseCount'>>>
  /** The cards lead to no page of the customer. */
  closed?: true
  stateOf(order: CareOrderRow, tab: OrderTab): OrderState
  actionsOf(order: CareOrderRow, tab: OrderTab): OrderAction[]
  /** The month within which an order can be moved; see `OrderOperations`. */
  monthOf(order: CareOrderRow): string | null
  /** A nursing visit is appealed on its own page, where its record can be mended. */
  appealPage: Route
  /** Stores a photo of an appeal. */
  storePhoto(photo: File, order: CareOrderRow): Promise<ApiResult<BizFile>>
  appeal(order: CareOrderRow, reason: string, photos: PhotoItem[]): Promise<ApiResult>
}

export const AUDIT_COLOURS: Labels = { 0: '#7a3fb0', 1: 'var(--good)', 2: '#a30014', 3: '#7a3fb0' }

export function orderTime(order: CareOrderRow): string {
  if (isAudited(order)) return `签退时间：${order.signOutTime ?? ''}`
  if (sameCode(order.careOrderStatus, CANCELLED)) return `取消时间：${order.cancelTime ?? ''}`
  return `预约时间：${order.appointTime ?? ''}`
}
